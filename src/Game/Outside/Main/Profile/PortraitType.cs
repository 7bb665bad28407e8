/*
 * The order counts: cast to int, 0 (frame) and 1 (portrait) reach SpriteManager.
 */
namespace Brimwold;

public enum PortraitType { ePortraitFrame, ePortrait }
