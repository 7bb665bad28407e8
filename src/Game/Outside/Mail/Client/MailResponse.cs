namespace Quarn.Mail.Data;

/// <summary>The envelope of every answer.</summary>
public sealed class MailResponse<T> where T : class
{
    /// <summary>0 means success.</summary>
    public int code;

    public string? message;
    public T? data;
}
