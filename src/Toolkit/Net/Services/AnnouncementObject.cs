namespace Quarn.Mail.Data;

/// <summary>News that the makers tell everybody.</summary>
public sealed class AnnouncementObject
{
    public string id = "";
    public string? title, content;

    /// <summary>Dates as text.</summary>
    public string? effectiveAt, expireAt;

    /// <summary>1 once it is read.</summary>
    public int status = -1;
}

public sealed class AnnouncementsResponse
{
    public List<AnnouncementObject> list = [];
}

public sealed class MarkAnnouncementResponse
{
    public AnnouncementObject? item;
}
