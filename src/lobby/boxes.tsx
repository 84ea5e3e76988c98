/** Where the lists and the multi-table page draw. The screen places, shows and scrolls these boxes. */
export const boxes = {
  /**
   * The one grid for the cards of every list: three columns on a desktop, two on a phone on its side, one upright.
   * A card is a child with the class "roomItem" and the id `<prefix>_<gameID>_<groupID>_<groupType>`; it takes its
   * column's width and sets its own height. The grid has "bigroad_style" while the player wants the big road alone.
   */
  tablesContainer: <div class="lobby-tables" />,
  /** Everything under the lobby's header, and no scrolling of its own. */
  multipleBox: <div id="multipleroom-box" class="lobby-multi" />,
};
