export { showDialog, type DialogButton, type DialogRequest } from './dialogQueue'
export { DialogHost, type DialogTheme } from './DialogHost'
