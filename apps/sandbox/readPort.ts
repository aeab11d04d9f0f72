/** Where the exchange listens. Ends the program if `PORT` names no port. */
export function readPort(): number {
  const { PORT } = process.env
  const port = Number(PORT || 8080)
  if (Number.isInteger(port) && port >= 0 && port < 65_536) return port
  console.error(`PORT is "${PORT}". It has to be a number up to 65535, such as 8090.`)
  process.exit(1)
}
