namespace VIDA;

public enum FirstChargeState : byte { NotValidCampaign, NotPurchase, Purchased, CampaignFinished }

/// <summary>The way to the present for a first purchase, until that has been collected.</summary>
public class FirstChargeButton : AppealItemBase
{
    private const string MASTER_PATH = "Data/appeal/AppealCharge", SPRITES_PATH = "AppealSprites/charge";

    public GameObject? Button, Badge, Ballon;

    private AppealChargeParam[] m_ValidAppeal = [];
    private AppealSprites? mAppealSprites;

    public static bool IsValidState(FirstChargeState state) => (byte)GameManager.Instance.Player.FirstChargeStatus == (byte)state;

    /// <summary>The picture that invites to a first purchase, or that of the present which came of it.</summary>
    public static string? PictureOfNow() =>
        AppealChargeParam.Active(MASTER_PATH) is [var appeal, ..] ? IsValidState(FirstChargeState.Purchased) ? appeal.after_img : appeal.before_img : null;

    protected override void Start()
    {
        if (!AppealObject) return;
        m_ValidAppeal = AppealChargeParam.Valid(MASTER_PATH);
        if (m_ValidAppeal.Length > 0) StartTask(Load<AppealSprites>(SPRITES_PATH, table => mAppealSprites = table));
    }

    protected override void Update()
    {
        bool waits = IsValidState(FirstChargeState.Purchased), invites = IsValidState(FirstChargeState.NotPurchase);
        GameUtility.SetGameObjectActive(Button, waits || invites);
        GameUtility.SetGameObjectActive(Badge, waits);
        GameUtility.SetGameObjectActive(Ballon, invites);
        SetCurrentAppeal();
        Show(AppealObject, waits || invites ? AppealSprite : null);
    }

    /// <summary>The next one may begin while the player is at home. Between two the last one stays.</summary>
    private void SetCurrentAppeal()
    {
        if (Array.Find(m_ValidAppeal, static appeal => appeal.IsActive) is { } current) AppealSprite = mAppealSprites.OrNull()?.GetSprite(current.appeal_id);
    }
}
