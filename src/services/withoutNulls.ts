// The services write null for some fields and leave others out, by no rule. In the app both are missing, so that `?` in a
// record's type tells the whole truth and a default value holds. In a list null keeps its place: it may be a free seat.
export function withoutNulls<Answer>(answer: Answer): Answer {
  if (Array.isArray(answer)) return answer.map(withoutNulls) as Answer;
  if (!answer || typeof answer !== 'object') return answer;
  const fields = Object.entries(answer).filter(([, value]) => value !== null);
  return Object.fromEntries(fields.map(([name, value]) => [name, withoutNulls(value)])) as Answer;
}
