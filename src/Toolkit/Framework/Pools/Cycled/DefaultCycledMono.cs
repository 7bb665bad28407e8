/*
 * Passes the four life steps of a pooled node on to its components by reflection. Each override
 * runs the base step first and then Tell, which does nothing unless EnableMessage is set.
 */
using System.Reflection;

namespace Cobaltfin;

/// <summary>Stands for its whole node, whose other components may hear of each step by the name of a method.</summary>
public sealed class DefaultCycledMono : BaseCycledMono
{
    public bool EnableMessage;

    public override CycledObjectType ObjectType => CycledObjectType.eGameObject;

    public override void OnObjectGenerate()
    {
        base.OnObjectGenerate();
        Tell("OnCycledGenerate");
    }

    public override void OnObjectDestroy()
    {
        base.OnObjectDestroy();
        Tell("OnCycledDestroy");
    }

    public override void OnObjectObtain()
    {
        base.OnObjectObtain();
        Tell("OnCycledObtain");
    }

    public override void OnObjectGiveBack()
    {
        base.OnObjectGiveBack();
        Tell("OnCycledGiveBack");
    }

    void Tell(string message)
    {
        if (!EnableMessage) return;
        // Works on a copy, since a called method may add or remove components.
        foreach (var component in Node.Components.ToArray())
        {
            // Private instance methods count too; a component without a parameterless method of
            // that name is passed over.
            component.GetType().GetMethod(message, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])?.Invoke(component, null);
        }
    }
}
