import type { ChatMessage, FriendRecord } from "../../../net/answers.ts";

// Messages and applications as the device keeps them: texts, whose parts are told apart by signs.

const BETWEEN_FIELDS = "~$`";
export const BETWEEN_MESSAGES = "&~";
const BETWEEN_APPLICATIONS = "%%";

/** Can't be seen. Where players have typed one of those signs, it stands within. */
const JOINER = "\u2060";

const shield = (text: string) => text.replace(/&(?=~|$)|%(?=%)|~(?=\$`)/g, `$&${JOINER}`);
const unshield = (text: string) => text.replaceAll(JOINER, "");

const split = (text: string, sign: string) => (text ? text.split(sign) : []);

/** The sex stands last, where it is known: texts from before don't have it. */
export const chatRecordToString = ({ sender: { pid, name, level, sex }, content }: ChatMessage): string =>
  [pid, shield(name), level, shield(content), ...(sex === undefined ? [] : [sex])].join(BETWEEN_FIELDS);

export const readMessages = (text = ""): ChatMessage[] =>
  split(text, BETWEEN_MESSAGES).map((message) => {
    const [pid, name = "", level, content = "", ...[sex]] = message.split(BETWEEN_FIELDS);
    const sender = { pid: Number(pid), name: unshield(name), level: Number(level), ...(sex && { sex: Number(sex) }) };
    return { sender, content: unshield(content) };
  });

export const friendInfoToString = (friend: FriendRecord): string => {
  const { pid, name, loginTime, logoutTime, level, head, headBorder, sex, fightScore } = friend;
  return [pid, shield(name), loginTime, logoutTime, level, head, headBorder, sex, fightScore].join(BETWEEN_FIELDS);
};

export const applicationsToString = (applications: readonly FriendRecord[]): string =>
  applications.map(friendInfoToString).join(BETWEEN_APPLICATIONS);

export const readApplications = (text = ""): FriendRecord[] =>
  split(text, BETWEEN_APPLICATIONS).map((application) => {
    const [pid, name, ...numbers] = application.split(BETWEEN_FIELDS);
    const [loginTime, logoutTime, level, head, headBorder, sex, fightScore] = numbers.map(Number);
    const shown = { name: unshield(name), level, head, headBorder, sex, fightScore };
    return { pid: Number(pid), ...shown, loginTime, logoutTime };
  });
