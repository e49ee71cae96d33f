/*
 * Shows the button while a bonus is enabled, and its badge while one of them has something to
 * claim. Awake and Refresh both run RefreshBadge, and CoinBuyUseBonusWindow reaches it through
 * Instance, which is null while no icon lives.
 */
namespace VIDA;

/// <summary>The way to the bonuses, while one runs.</summary>
public class CoinBuyUseBonusIcon : EverySecond
{
    public Button? mIcon;
    public GameObject? mBadge;

    public static CoinBuyUseBonusIcon? Instance { get => field.OrNull(); private set; }

    public static bool IsDue => Running.Any(static bonus => GameManager.Instance.Player.IsExistReceivableCoinBuyUseBonus(bonus.Iname));

    private static CoinBuyUseBonusParam[] Running => GameManager.Instance.MasterParam.GetEnableCoinBuyUseBonusParams() ?? [];

    public override void Refresh() => RefreshBadge();

    public void RefreshBadge()
    {
        GameUtility.SetGameObjectActive(mIcon, Running.Length > 0);
        GameUtility.SetGameObjectActive(mBadge, IsDue);
    }

    protected override void Awake()
    {
        Instance = this;
        RefreshBadge();
    }
}
