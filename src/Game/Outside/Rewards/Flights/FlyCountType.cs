namespace Brimwold;

/// <summary>How many icons fly at most.</summary>
public enum FlyCountType { eSome, ePile, eHeap, eBag, eBucket, eCase }
