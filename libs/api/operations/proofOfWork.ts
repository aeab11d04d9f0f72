import { operationsOf } from './operationsOf'

const operation = operationsOf('proofOfWork')

export const getPowChallenge = operation('getPowChallenge', 'GET /pow')
