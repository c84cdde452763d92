/** Sex of a player and of heroes. Files of both kinds end in "_" and this number. */
export enum HeroSexEnum {
  None = 0,
  Male = 1,
  Female = 2,
}
