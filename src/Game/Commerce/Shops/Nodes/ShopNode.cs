namespace VIDA;

/// <summary>What the request nodes of all shops have in common.</summary>
public abstract class ShopNode : FlowNode_Network
{
    public const int PIN_OUT_PORTSHOP_GUILD_NOTJOINED = 131;

    private const string ErrorWindowPath = "e/UI/NetworkErrorWindowEx";

    protected static PlayerData Player => GameManager.Instance.Player;
    protected static MasterParam Master => GameManager.Instance.MasterParam;
    protected static bool IsOffline => Network.Mode == Network.EConnectMode.Offline;

    protected static bool Refused(Network.EErrCode code) => Network.IsError && Network.ErrCode == code;

    protected void Send(WebAPI request)
    {
        ExecRequest(request);
        Enabled = true;
    }

    /// <summary>Lets a refusal end in an output.</summary>
    protected void Drop(int pin)
    {
        Network.RemoveAPI();
        Network.ResetError();
        Finish(pin);
    }

    /// <summary>The same once the player has read why.</summary>
    protected void Tell(int pin)
    {
        UIUtility.SystemMessage(Network.ErrMsg ?? "", _ => ActivateOutputLinks(pin));
        Enabled = false;
        Network.RemoveAPI();
        Network.ResetError();
    }

    /// <summary>Says that the shop has closed, over everything.</summary>
    protected static void Period()
    {
        if (!Network.IsImmediateMode && Resources.Load<GameObject>(ErrorWindowPath) is { } template)
            Objects.Copy(template).Get<NetworkErrorWindowEx>()!.Body = Network.ErrMsg ?? "";
    }

    /// <summary>Takes an answer, or has the player try again if there is none. False if the node has ended that way or by a failure.</summary>
    protected bool Take<T>(WWWResult www, Func<T, bool> apply) where T : class
    {
        if (ReadBody<T>(www) is not { } body)
        {
            OnRetry();
            return false;
        }
        Network.RemoveAPI();
        if (apply(body)) return true;
        OnFailed();
        return false;
    }

    /// <summary>Lets a fixed shop's goods take an answer, and keeps them.</summary>
    protected static bool Keep(EShopType type, Func<ShopData, bool> apply)
    {
        var shop = Player.GetShopData(type) ?? new ShopData();
        if (!apply(shop)) return false;
        Player.SetShopData(type, shop);
        return true;
    }
}
