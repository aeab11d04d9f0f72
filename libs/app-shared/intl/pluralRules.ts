// The phones' JavaScript engine doesn't know which plural forms a language has.
import 'intl-pluralrules'
