namespace Cobaltfin;

/// <summary>A thing that knows its pool and how long it has been in use.</summary>
public interface ICycledObject
{
    CycledObjectType ObjectType { get; }
    string Name { get; set; }
    int PoolId { get; set; }
    int ObjectId { get; set; }
    float UsedTime { get; set; }
    void OnObjectGenerate();
    void OnObjectDestroy();
    void OnObjectObtain();
    void OnObjectGiveBack();
    void OnObjectUpdate(float deltaTime);
    bool GiveBackSelf();
}
