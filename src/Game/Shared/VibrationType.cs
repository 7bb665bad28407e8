/*
 * Names two kinds of vibration; Short, being zero, is the default.
 */
namespace Brimwold;

public enum VibrationType { Short, Warning }
