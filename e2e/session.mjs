// Signs in at the sandbox and answers what the app saves of a session: a page that holds it starts inside.
export const savedUnder = 'mmkv.default\\root';

export async function savedSession(host, mobile) {
  const login = { login_id: mobile, login_type: 'mobile number', channel: 'sms', country_code: '+91' };
  const send = async (path, body) => {
    const response = await fetch(`http://${host}:3001/vantor/api/auth/${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    return response.json();
  };
  await send('getotp', { ...login, ip: '' });
  const { data } = await send('new-login', { ...login, otp: '123456' });
  return JSON.stringify({
    AuthReducer: { accessToken: `Bearer ${data.access_token}` },
    UserInfo: { user: data.user, showCoverFlow: false },
  });
}
