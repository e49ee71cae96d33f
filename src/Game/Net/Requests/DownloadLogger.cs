using System.Text;

namespace VIDA;

/// <summary>Takes the log of a battle that is being watched, as it grows, and hands on its messages.</summary>
public class DownloadLogger : StreamHandler
{
    private string mParam = "";

    /// <summary>Who gets each message, and who hears that no more will come.</summary>
    public IAudience? Manager { private get; set; }

    /// <summary>The last piece that came.</summary>
    public string Response => mParam;

    public override string Text => mParam;

    public interface IAudience
    {
        void Add(string message);
        void Disconnect();
    }

    public override bool ReceiveData(byte[]? data, int length)
    {
        if (data is not { Length: > 0 })
        {
            EngineLog.Info("LoggingDownloadHandler :: ReceiveData - received a null/empty buffer");
            return false;
        }
        string text = Encoding.UTF8.GetString(data, 0, length).Replace("\r\n", "").Replace("\u0005", "");
        foreach (string line in text.Split('\n'))
        {
            if (Manager is null || line.Length == 0) continue;
            foreach (string message in line.Split('\r')) Manager.Add(message);
        }
        mParam = text;
        return true;
    }

    public override void CompleteContent()
    {
        Manager?.Disconnect();
        EngineLog.Info(mParam);
    }
}
