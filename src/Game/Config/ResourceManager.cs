namespace Brimwold;

/// <summary>Loads packaged resources by their path.</summary>
public static partial class ResourceManager;
