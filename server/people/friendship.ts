import type { Caller } from "../calls/method.ts";
import type { Card } from "./cards.ts";
import { recordOf } from "./cards.ts";

const MOST_APPLICANTS = 50;

/** From now on both have each other on their lists. */
export function befriend({ player, people, reach }: Caller, pid: number) {
  player.friend.friends[pid] = true;
  reach(pid, ({ friend }) => {
    friend.friends[player.pid] = true;
  });
  for (const [one, other] of [
    [player.pid, pid],
    [pid, player.pid],
  ])
    forgetApplicant(people, one, other);
}

/** For both, and what they have meant to each other is gone. */
export function part({ player, reach }: Caller, pid: number) {
  delete player.friend.friends[pid];
  delete player.friend.intimacys[pid];
  reach(pid, ({ friend }) => {
    delete friend.friends[player.pid];
    delete friend.intimacys[player.pid];
  });
}

export function forgetApplicant(people: Caller["people"], pid: number, applicant: number) {
  const { applicants = [] } = people.card(pid) ?? {};
  if (applicants.includes(applicant)) {
    people.changeCard(pid, { applicants: applicants.filter((each) => each !== applicant) });
  }
}

/** Somebody asks for another's friendship. He is remembered until he gets it. */
export function apply({ people, tell, reach }: Caller, applicant: Card, { pid, applicants }: Card) {
  const others = applicants.filter((each) => each !== applicant.pid);
  people.changeCard(pid, { applicants: [...others, applicant.pid].slice(-MOST_APPLICANTS) });
  if (tell(pid, "NewFriend", recordOf(applicant))) return;
  reach(pid, (player) => {
    player.offLineApplyFriends[applicant.pid] = true;
  });
}
