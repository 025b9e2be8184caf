namespace Fivelane.Engine;

/// <summary>
/// The order in which a picture comes about. What is solid goes first, the nearest first, so that little is painted over;
/// floor lights spill over the path's edges and are covered by the backdrop; scenery dissolves into that.
/// </summary>
enum DrawStage { Solid, Floor, Backdrop, Scenery, Air, Image }
