// Somebody who doesn't have the app, as a player types them in.
interface TypedPerson {
  name: string;
  phone: string;
  mail_id?: string;
}

/**
 * The ending has two to four letters, and a second one may follow: co.in passes, c alone doesn't.
 */
const email = /^[\w.%+-]{1,64}@[A-Za-z\d-]{1,252}\.[A-Za-z]{2,4}(\.[a-z]{2,4})?$/;

/**
 * Each faulty field gets its message under its own name, so an empty record means that nothing is
 * wrong.
 */
export function problemsWith({ name, phone, mail_id }: TypedPerson) {
  const problems: Partial<TypedPerson> = {};
  if (!name.trim()) problems.name = 'Full Name is required';
  else if (!/^[A-Za-z ]+$/.test(name)) problems.name = 'Invalid full name';
  if (mail_id && !email.test(mail_id)) problems.mail_id = 'Invalid email address';
  if (!phone) problems.phone = 'Phone Number is required';
  else if (!/^[6-9]\d{9}$/.test(phone)) problems.phone = 'Invalid phone number';
  return problems;
}

export const isRight = (person: TypedPerson) => Object.keys(problemsWith(person)).length === 0;
