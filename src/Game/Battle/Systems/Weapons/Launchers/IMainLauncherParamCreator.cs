namespace Brimwold;

/// <summary>Tells where shots go.</summary>
public interface IMainLauncherParamCreator
{
    IBulletTypeParam GetLauncherParam(Volley volley, int index);
}
