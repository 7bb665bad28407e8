/*
 * Decides which skin and title an opened box gets.
 */
namespace Brimwold;

public enum OpenBoxKind { eSmallBox, eLargeBox }
