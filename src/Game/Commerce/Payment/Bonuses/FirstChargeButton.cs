namespace VIDA;

public enum FirstChargeState : byte { NotValidCampaign, NotPurchase, Purchased, CampaignFinished }

/// <summary>The way to the present for a first purchase, until that has been collected.</summary>
public class FirstChargeButton : AppealItemBase
{
    private const string Kind = "Charge";

    public GameObject? Button, Badge, Ballon;

    public static bool IsValidState(FirstChargeState state) => (byte)GameManager.Instance.Player.FirstChargeStatus == (byte)state;

    /// <summary>The picture that invites to a first purchase, or that of the present which came of it.</summary>
    public static string? PictureOfNow() =>
        Active(Kind) is [var row, ..] ? IsValidState(FirstChargeState.Purchased) ? row.after_img_id : row.before_img_id : null;

    protected override void Start()
    {
        if (!AppealObject || Active(Kind) is not [var row, ..]) return;
        StartTask(Load<AppealSprites>("charge", table => AppealSprite = table.GetSprite(row.appeal_id)));
    }

    protected override void Update()
    {
        bool waits = IsValidState(FirstChargeState.Purchased), invites = IsValidState(FirstChargeState.NotPurchase);
        GameUtility.SetGameObjectActive(Button, waits || invites);
        GameUtility.SetGameObjectActive(Badge, waits);
        GameUtility.SetGameObjectActive(Ballon, invites);
        Show(AppealObject, waits || invites ? AppealSprite : null);
    }
}
