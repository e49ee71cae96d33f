namespace VIDA;

/// <summary>Takes an answer that comes in pieces over a long time.</summary>
public abstract class StreamHandler
{
    /// <summary>The text that a look at the answer's status and time goes by.</summary>
    public abstract string Text { get; }

    /// <summary>False stops the download.</summary>
    public abstract bool ReceiveData(byte[]? data, int length);

    public virtual void CompleteContent()
    {
    }
}
