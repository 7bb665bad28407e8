namespace Qev;

/// <summary>A component that others reach through its place in the scene.</summary>
public class QevMono : Component
{
    public Node trans => Node;
}
