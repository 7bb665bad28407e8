/*
 * Lets requests queue themselves, report their progress and encrypt their data without knowing the
 * class that manages them.
 */
namespace Quarn.Tool.Http;

/// <summary>What a request sees of its manager.</summary>
public interface IHttpManager
{
    string Tag { get; }
    Version defaultHttpVersion { get; }
    byte[] EnCryptData(byte[] bytes);
    byte[] DeCryptData(byte[] bytes);
    void AddSlowHttpObject(HttpObject request);
    void OnHttpStartSend(HttpObject request);
    void OnHttpFinished(HttpObject request);
    void Add(HttpObject request);
    /// <summary>
    /// Takes the Key of the request, not its place in a list.
    /// </summary>
    void Remove(int key);
}
