using Google.Protobuf;
using Proto.Common;

namespace Brimwold;

/// <summary>A message that travels on its own, in a <see cref="Frame"/>.</summary>
public interface IMessageExtention
{
    bool isCache() => false;
    bool isShowMask() => false;
    ushort GetMessageId() => PackageFactory.GetId(GetType());
    void MergeFrom(CodedInputStream input);
    void WriteTo(CodedOutputStream output);
    int CalculateSize();
}

public interface IRequest : IMessageExtention, IMasked
{
    CommonParams CommonParams { get; set; }
}

public interface IAnswer : IMessageExtention, IMasked
{
    /// <summary>0: done.</summary>
    int Code { get; set; }
}

/// <summary>An answer that may tell what changed in the player's records.</summary>
public interface IChangingAnswer : IAnswer
{
    /// <summary>Null when nothing changed.</summary>
    CommonData CommonData { get; set; }
}
