using System.Collections;

namespace VIDA;

/// <summary>The keeper of the row with the highest priority. Without such a row the shop counts as shut.</summary>
public abstract class AppealItemShop : AppealItemBase
{
    public Image? AppealChara, AppealTextL, AppealTextR;
    public RectTransform? AppealCharaRect, AppealTextRect;

    private string mAppealID = "";
    private float mPosX_Chara, mPosX_Text;

    /// <summary>It has found out whether the shop is open, and shows what it has to.</summary>
    public bool IsInitialized { get; private set; }

    protected abstract string MASTER_PATH { get; }
    protected abstract string SPRITES_PATH { get; }

    protected abstract void Tell(bool open);

    protected override void Start()
    {
        Show(default);
        LoadAppealMaster(MASTER_PATH);
        Tell(open: mAppealID != "");
        StartTask(LoadAppealResources());
    }

    private static void Move(RectTransform? rect, float x) => rect.OrNull()?.AnchoredPosition = new(x, rect!.AnchoredPosition.Y);

    private void LoadAppealMaster(string path)
    {
        if (AppealShopMaster.Active(path).Where(static row => row.priority > 0).MaxBy(static row => row.priority) is not { } row) return;
        (mAppealID, mPosX_Chara, mPosX_Text) = (row.appeal_id, row.pos_x_chara, row.pos_x_text);
    }

    private IEnumerator LoadAppealResources()
    {
        if (mAppealID != "")
        {
            Move(AppealCharaRect, mPosX_Chara);
            Move(AppealTextRect, mPosX_Text);
            yield return Load<AppealBallonSprites>(SPRITES_PATH, table => Show(table.GetSprites(mAppealID)));
        }
        IsInitialized = true;
    }

    private void Show(AppealBallonSprites.Item pictures)
    {
        Show(AppealChara, pictures.CharSprite);
        Show(AppealTextL, pictures.TextLSprite);
        Show(AppealTextR, pictures.TextRSprite);
    }
}

public class AppealItemEventShop : AppealItemShop
{
    public Button? EventShopButton;

    protected override string MASTER_PATH => "Data/appeal/AppealEventShop";
    protected override string SPRITES_PATH => "AppealSprites/eventshop";

    protected override void Tell(bool open)
    {
        GlobalVars.IsEventShopOpen.Set(open);
        if (open) EventShopButton.OrNull()?.Interactable = true;
    }
}

public class AppealItemLimitedShop : AppealItemShop
{
    public Button? LimitedShopButton;
    public GameObject? LockObject;

    protected override string MASTER_PATH => "Data/appeal/AppealLimitedShop";
    protected override string SPRITES_PATH => "AppealSprites/limitedshop";

    // A screen that can't show the shop as shut leaves it open.
    protected override void Tell(bool open)
    {
        GameManager.Instance.IsLimitedShopOpen = open || !LimitedShopButton || !LockObject;
        LimitedShopButton.OrNull()?.Interactable = open;
        GameUtility.SetGameObjectActive(LockObject, !GameManager.Instance.IsLimitedShopOpen);
    }
}
