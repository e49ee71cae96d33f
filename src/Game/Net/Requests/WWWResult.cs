namespace VIDA;

/// <summary>An answer as its request's callback gets it: a text, or the raw bytes of a typed one.</summary>
public struct WWWResult
{
    public HttpCall? mResult;
    public string? mResultValue;
    public byte[]? rawResult;

    public WWWResult(HttpCall result) => mResult = result;
    public WWWResult(string result) => mResultValue = result;
    public WWWResult(byte[] result) => rawResult = result;

    public readonly string? text => mResult is null ? mResultValue : mResult.Text;
}
