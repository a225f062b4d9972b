// Counted by calendar years. Birth dates come in several written forms, all with a full year.
export function ageOf(birthDate: string | undefined | null, now = new Date()) {
  const year = Number(birthDate?.match(/\d{4}/)?.[0]);
  return year ? now.getFullYear() - year : null;
}
