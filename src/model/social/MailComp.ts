/** Mails stay on the server; this place of the state is empty. */
export class MailComp {}
