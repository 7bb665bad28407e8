namespace Brimwold.Engine;

/// <summary>Something wrong in a content file. Lines and columns count from 1; 0 = the whole file.</summary>
public readonly record struct Problem(string File, int Line, int Column, string Text)
{
    public override string ToString() =>
        Line <= 0 ? $"{File}: {Text}" : Column <= 0 ? $"{File}:{Line}: {Text}" : $"{File}:{Line}:{Column}: {Text}";
}

/// <summary>Thrown by readers of content files that cannot go on.</summary>
public sealed class ContentException(Problem problem) : Exception(problem.ToString())
{
    public Problem Problem { get; } = problem;
}
