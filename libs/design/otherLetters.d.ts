/** The address of a font's letters beyond those of western Europe. */
declare module '*?otherLetters' {
  const url: string
  export default url
}
