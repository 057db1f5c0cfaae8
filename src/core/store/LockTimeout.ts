/** Minutes of inactivity until the app locks. A real enum: a number finds its member's name. */
export enum LockTimeout {
  NEVER = -1,
  ALWAYS = 0,
  _1MINUTE = 1,
  _5MINUTE = 5,
  _10MINUTE = 10,
  _15MINUTE = 15,
  _30MINUTE = 30,
  _60MINUTE = 60,
}
