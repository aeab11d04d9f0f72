/** Ends what began in a session that is over. Nobody is told: its result would concern the user before. */
export class SessionEnded extends Error {
  constructor() {
    super('The session in which this began has ended')
    this.name = 'SessionEnded'
  }
}
