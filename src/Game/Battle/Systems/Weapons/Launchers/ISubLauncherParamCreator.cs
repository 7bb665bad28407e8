namespace Brimwold;

/// <summary>Changes how shots go there.</summary>
public interface ISubLauncherParamCreator
{
    /// <param name="param">As the main part wants it.</param>
    /// <param name="heading">Not a number when chance decides.</param>
    IBulletTypeParam GetLauncherParam(IBulletTypeParam param, Volley volley, int index, float heading);
}
