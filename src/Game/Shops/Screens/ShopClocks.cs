using System.Globalization;

namespace VIDA;

/// <summary>How long a shop stays open.</summary>
public abstract class ShopCountdown : EverySecond, IGameParameter
{
    public GameObject? Body;
    public Label? Timer;

    /// <summary>Shops whose names begin so keep their end to themselves.</summary>
    public string[] HIDE_TIME_LIMIT_SHOP_NAMES = [];

    private long mEndTime;

    protected abstract JSON_ShopListArray.Shops? Shop { get; }

    protected bool IsHidden => Shop is { } shop &&
        Array.Exists(HIDE_TIME_LIMIT_SHOP_NAMES, name => name != "" && shop.gname.StartsWith(name, StringComparison.Ordinal));

    public virtual void UpdateValue()
    {
        mEndTime = IsHidden ? 0 : Shop?.end ?? 0;
        Refresh();
    }

    public override void Refresh()
    {
        GameUtility.SetGameObjectActive(Body, mEndTime > 0);
        if (mEndTime > 0) GameUtility.SetText(Timer, ContestParts.TimeLeft("sys.QUEST_TIMELIMIT_", TimeSpan.FromSeconds(mEndTime - Network.GetServerTime())));
    }

    protected override void Start() => UpdateValue();
}

public class LimitedShopTimeLimit : ShopCountdown
{
    protected override JSON_ShopListArray.Shops? Shop => GlobalVars.LimitedShopItem.OrNull()?.shops;
}

public class EventShopTimeLimit : ShopCountdown
{
    protected override JSON_ShopListArray.Shops? Shop => GlobalVars.EventShopItem?.shops;

    public override void Refresh()
    {
        if (IsHidden) GameObject.SetActive(false);
        else base.Refresh();
    }
}

/// <summary>How long it takes until the everyday goods change. The hour itself would be the server's, not the player's.</summary>
public class RestockCountdown : EverySecond
{
    /// <summary>A global event: they have changed.</summary>
    public const string Changed = "EVERYDAY_GOODS_CHANGED";

    public Label? Timer;

    private DateTime mNext;

    public override void Refresh()
    {
        if (GameManager.Instance.MasterParam.FixParam.ShopUpdateTime is not { Length: > 0 } hours) return;
        var now = TimeManager.ServerTime;
        int next = hours.Where(hour => hour > now.Hour).DefaultIfEmpty(24 + hours.Min()).Min();
        bool isOver = mNext != default && mNext <= now;
        mNext = now.Date.AddHours(next);
        GameUtility.SetText(Timer, Written.Left(mNext - now));
        if (isOver) GlobalEvent.Invoke(Changed, null);
    }

    protected override void Start() => Refresh();
}

/// <summary>Counts the surprise shop's time down, and says when it is over.</summary>
public class GuerrillaShopTimeLimit : EverySecond
{
    /// <summary>Global events: its time is over; and whoever still stands before its shelves has to go.</summary>
    public const string Over = "FINISH_GUERRILLA_SHOP_SHOW", Leave = "LEAVE_GUERRILLA_SHOP";

    public Label? Hour, Minute, Second;

    private long mEndTime;

    public void UpdateValue()
    {
        mEndTime = Math.Max(GameManager.Instance.Player.GuerrillaShopEnd, 0);
        Refresh();
    }

    public override void Refresh()
    {
        long left = mEndTime > 0 ? Math.Max(mEndTime - Network.GetServerTime(), 0) : 0;
        Write(Hour, left / 3600);
        Write(Minute, left / 60 % 60);
        Write(Second, left % 60);
        if (mEndTime == 0 || left > 0) return;
        GlobalEvent.Invoke(Over, null);
        if (GlobalVars.ShopType == EShopType.Guerrilla) GlobalEvent.Invoke(Leave, null);

        static void Write(Label? label, long number) => GameUtility.SetText(label, number.ToString("D2", CultureInfo.InvariantCulture));
    }

    protected override void Start() => UpdateValue();
}
