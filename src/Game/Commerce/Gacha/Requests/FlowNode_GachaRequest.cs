namespace VIDA;

/// <summary>What the requests of summons and lotteries share: refusals that the graph answers by a pin of its own.</summary>
public abstract class FlowNode_GachaRequest : FlowNode_Network
{
    protected static GameManager Hub => GameManager.Instance;

    protected void Send(WebAPI request)
    {
        Enabled = true;
        ExecRequest(request);
    }

    /// <summary>Deals with the error of the answer, if it has one. Errors without a pin are offered to be tried again.</summary>
    protected bool IsRefused(params ReadOnlySpan<(Network.EErrCode Code, int Pin)> expected)
    {
        if (!Network.IsError) return false;
        foreach (var (code, pin) in expected)
        {
            if (code != Network.ErrCode) continue;
            if (pin == OnFailedPinIndex) OnFailed();
            else if (pin == OnBackPinIndex) OnBack();
            else GiveUp(pin);
            return true;
        }
        OnRetry();
        return true;
    }

    /// <summary>Hands an answer to the game; false, and a line in the log, if that threw.</summary>
    protected static bool Applies(Action apply)
    {
        try
        {
            apply();
            return true;
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return false;
        }
    }

    private void GiveUp(int pin)
    {
        Network.RemoveAPI();
        Network.ResetError();
        Finish(pin);
    }
}
