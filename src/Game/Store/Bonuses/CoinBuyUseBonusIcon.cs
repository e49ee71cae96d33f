namespace VIDA;

/// <summary>The way to the bonuses, while one runs.</summary>
public class CoinBuyUseBonusIcon : EverySecond
{
    public Button? mIcon;
    public GameObject? mBadge;

    public static CoinBuyUseBonusIcon? Instance { get => field.OrNull(); private set; }

    // Several doors may wear it, and what the server says of the totals comes later than they do.
    public override void Refresh() => RefreshBadge();

    public void RefreshBadge()
    {
        var running = GameManager.Instance.MasterParam.GetEnableCoinBuyUseBonusParams() ?? [];
        GameUtility.SetGameObjectActive(mIcon, running.Length > 0);
        GameUtility.SetGameObjectActive(mBadge, running.Any(static bonus => GameManager.Instance.Player.IsExistReceivableCoinBuyUseBonus(bonus.Iname)));
    }

    protected override void Awake()
    {
        Instance = this;
        RefreshBadge();
    }
}
