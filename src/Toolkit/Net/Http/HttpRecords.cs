namespace Quarn.Tool.Http;

public enum HTTPMethodType : byte { none, GET, POST, PUT, DELETE, HEAD, PATCH, OPTIONS }
public enum HttpState { none, waitSend, sending, finish, timeTooLong, done }
public enum HttpCodeState { none, error, timeOUt }

/// <summary>With the status, the text of the error and the address.</summary>
public delegate void HttpErorEvent(int code, string error, string url);

public delegate void HttpFinishEvent<in TResponse>(TResponse response);

/// <summary>What a caller hears, once: an answer and 0, or an error and its code.</summary>
public delegate void HttpResponseEvent<in TResponse>(TResponse? response, string? error, int code);

/// <summary>The text of an error is this record as JSON.</summary>
public sealed class HttpErrorObject
{
    public string? responseJson, errorMessage;
}

/// <summary>What can be read in the answer to a request that failed.</summary>
public sealed class HttpBaseResponse
{
    public int code = -1;
    public string? message;
}

public sealed class BaseResponse<T>
{
    public int code;
    public string? message;
    public T? data;
}
