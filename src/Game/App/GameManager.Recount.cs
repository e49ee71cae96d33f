namespace VIDA;

// A refusal often means that the client has reckoned with something that is gone.
public partial class GameManager
{
    /// <summary>Purse and bag have been counted anew; who shows some of it shows it again.</summary>
    public Action? OnRecount;

    /// <summary>How often they were. Who asks for it after a refusal needn't fear that it happens twice.</summary>
    internal int Recounts { get; private set; }

    /// <summary>Asks the server what the player has. That disturbs nobody.</summary>
    public void Recount(Action? then = null)
    {
        Recounts++;
        Network.RequestAPI(new ReqPlayerInfo(www =>
        {
            bool isOver = Network.IsRefused;
            if (!GrowthAnswer.Apply(www) && !isOver) return; // it goes out again
            OnRecount?.Invoke();
            then?.Invoke();
        })
        { IsQuiet = true });
    }
}
