namespace Brimwold;

/// <summary>Where a reward of the carnival comes from: the tasks of a day, or the boxes along the road.</summary>
public enum ECarnivalGetType { DAY1 = 1, DAY2, DAY3, DAY4, DAY5, DAY6, DAY7, ROAD_MAP }
