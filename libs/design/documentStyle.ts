/** Adds rules to the page that a component's own styles can't express. Only browser variants call it. */
export const addDocumentStyle = (css: string) => {
  const element = document.createElement('style')
  element.textContent = css
  document.head.append(element)
}
