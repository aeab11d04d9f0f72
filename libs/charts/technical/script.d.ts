/** Stands in for the file until it has been made. */
declare module '*/dist/script.json' {
  const script: string
  export default script
}
