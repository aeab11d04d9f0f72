export { userAccountModuleConfig } from './userAccountModule'
