import { addTaps, type DeviceFavorites, type FavoriteAction } from './favorites'

/** The taps on stars that the account doesn't know yet. */
export class UnsavedFavorites {
  private taps: readonly FavoriteAction[] = []
  private isSaving = false
  private hasMissedNews = false

  add(tap: FavoriteAction) {
    this.taps = [...this.taps, tap]
  }

  /** These are on their way to the account. */
  startSaving(taps: readonly FavoriteAction[]) {
    this.taps = this.taps.filter(tap => !taps.includes(tap))
    this.isSaving = true
  }

  /** Whether news of the account was held back that may now be told. */
  stopSaving() {
    this.isSaving = false
    const isDue = this.hasMissedNews && this.taps.length === 0
    if (isDue) this.hasMissedNews = false
    return isDue
  }

  /** Whether news of the account has to wait, as it is older than what the user has just tapped. */
  holdBackNews() {
    const isWaiting = this.isSaving || this.taps.length > 0
    this.hasMissedNews ||= isWaiting
    return isWaiting
  }

  /** Favourites with what the user has tapped since. */
  addTo(favorites: DeviceFavorites) {
    return addTaps(favorites, this.taps)
  }

  forget() {
    this.taps = []
    this.isSaving = false
    this.hasMissedNews = false
  }
}
