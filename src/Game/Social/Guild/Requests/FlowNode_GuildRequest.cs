using static VIDA.Network;

namespace VIDA;

/// <summary>What the requests of guilds, raids and wars share: how an answer is taken, and the few ways of dealing with a refusal.</summary>
public abstract class FlowNode_GuildRequest : FlowNode_Network
{
    public const int PIN_REQUEST = 1, PIN_DONE = 101;

    /// <summary>The global event that leads to the town.</summary>
    public const string HOME = "MENU_HOME";

    protected static GameManager Hub => GameManager.Instance;
    protected static PlayerData Player => Hub.Player;

    protected void Send(WebAPI? request)
    {
        if (request is null || Enabled) return;
        (Enabled, SerializeCompressMethod) = (true, request.serializeCompressMethod);
        ExecRequest(request);
    }

    /// <summary>What to do about an error that the node expects. For any other, the player is asked whether to try again.</summary>
    protected virtual Action? OnRefusal(EErrCode code) => null;

    /// <summary>Applies the body of an answer and leaves by a pin.</summary>
    protected void Take<T>(T? body, Action<T> apply, int pin = PIN_DONE) where T : class
    {
        if (!this)
        {
            Forget();
        }
        else if (IsError)
        {
            (OnRefusal(ErrCode) ?? OnRetry)();
        }
        else if (body is not null && Applied(() => apply(body)))
        {
            RemoveAPI();
            Finish(pin);
        }
        else
        {
            OnFailed();
        }
    }

    /// <summary>Leaves by a pin without a word.</summary>
    protected Action Quietly(int pin) => () =>
    {
        Forget();
        Finish(pin);
    };

    /// <summary>Shows the server's message, and goes on when the player has read it.</summary>
    protected Action Telling(Action? then = null) => () =>
    {
        string message = ErrMsg ?? "";
        Forget();
        Enabled = false;
        UIUtility.SystemMessage(message, _ => then?.Invoke(), systemModal: true);
    };

    protected Action Telling(int pin) => Telling(() => ActivateOutputLinks(pin));

    protected Action Telling(string globalEvent) => Telling(() => GlobalEvent.Invoke(globalEvent));

    /// <summary>Takes over the things that came with a reward.</summary>
    protected static void TakeGoods(Json_PlayerData? player, Json_Item[]? items, JSON_ConceptCard[]? cards = null, Json_RuneData[]? runes = null, int runesKept = 0)
    {
        if (player is not null) Hub.Deserialize(player);
        if (items is not null) Hub.Deserialize(items);
        if (cards is { Length: > 0 }) Player.OnDirtyConceptCardData();
        if (runes is not { Length: > 0 }) return;
        Player.OnDirtyRuneData();
        Player.SetRuneStorageUsedNum(runesKept);
    }

    private static void Forget()
    {
        RemoveAPI();
        ResetError();
    }

    private static bool Applied(Action apply)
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
}
