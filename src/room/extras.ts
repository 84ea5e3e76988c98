/** The shared controls that not every room has. */
export interface RoomExtras {
  /** The button of the list of players at the table. */
  bMemberList: boolean;
  /** The table news beside the limits, in the layout that has room for them. */
  bTableNews: boolean;
  bTableStrip: boolean;
  bMusic: boolean;
  /** A notice lies over the roads while the shoe is shuffled. */
  bRoadCover: boolean;
  /** Layout 7 shows the video inside the room's page. */
  bEmbedsVideo: boolean;
}

/** This room's; its definition changes what differs. */
export const roomExtras: RoomExtras = {
  bMemberList: false,
  bTableNews: false,
  bTableStrip: true,
  bMusic: true,
  bRoadCover: false,
  bEmbedsVideo: false,
};
