/**
 * The state tree. Each package adds the slices it defines, so that selectors are checked against the real tree
 * although no package knows the others:
 *
 *   declare module '@veltra/framework/state' {
 *     interface RootState {
 *       favourites: FavouritesState
 *     }
 *   }
 */
export interface RootState {}

export type Selector<Result> = (state: RootState) => Result
export type ParameterizedSelector<Params, Result> = (state: RootState, params: Params) => Result
