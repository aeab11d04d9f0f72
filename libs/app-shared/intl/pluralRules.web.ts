// Browsers know the plural forms of all languages.
export {}
