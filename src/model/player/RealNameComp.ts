import { getRootPlayer } from "./rootPlayer.ts";

const AdultAge = 18;

/** Local midnight of the day of birth in an identity number of 18 characters. */
export const parseBirthDayFromUID18 = (uid: string): Date =>
  new Date(Number(uid.slice(6, 10)), Number(uid.slice(10, 12)) - 1, Number(uid.slice(12, 14)));

const birthdayIn = (birthday: Date, year: number): Date => new Date(year, birthday.getMonth(), birthday.getDate());

/** The day on which a player stops being a minor. */
export const makeMinorsBirthDayMax = (birthday: Date): Date => birthdayIn(birthday, birthday.getFullYear() + AdultAge);

/** Only numbers of 18 characters tell an age. */
export const isMinorsAtTime = (uid: string, time: number): boolean =>
  uid.length === 18 && time < makeMinorsBirthDayMax(parseBirthDayFromUID18(uid)).getTime();

export function getAge(bornDate: Date, now: Date): number {
  const year = now.getFullYear();
  const isBefore = now.getTime() < birthdayIn(bornDate, year).getTime();
  return year - bornDate.getFullYear() - (isBefore ? 1 : 0);
}

/** The legal identity that the player has registered. */
export class RealNameComp {
  certified = false;
  name = "";
  /** Number of the identity card. */
  uid = "";
  pi = "";

  getAge(): number {
    return getAge(parseBirthDayFromUID18(this.uid), new Date(getRootPlayer(this).loginTime));
  }

  isMinors(): boolean {
    return isMinorsAtTime(this.uid, getRootPlayer(this).loginTime);
  }
}
