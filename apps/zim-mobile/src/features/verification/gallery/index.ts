import { QuestionGallery } from './QuestionGallery'

export const gallery = { 'Questions of the exchange': QuestionGallery }
