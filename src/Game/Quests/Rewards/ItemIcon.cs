using System.Collections;
namespace VIDA;

/// <summary>Stands for an item wherever one is shown. What a battle brought may stay a secret until it is turned over.</summary>
public class ItemIcon : BaseIcon
{
    public const string TooltipPath = "UI/ItemTooltip";
    public const string ICON_NAME_UNKNOWN = "IT_UNKNOWN";

    public GameParameter.ItemInstanceTypes InstanceType;
    public int InstanceIndex;
    public RawImage? Icon;
    public Image? Frame;
    public Label? Num;
    public Slider? NumSlider;

    /// <summary>Holding the icon tells what the thing is.</summary>
    public bool Tooltip = true;

    /// <summary>Where holding does not, a tap tells it.</summary>
    public bool TapTooltip;
    public Label? HaveNum;
    public bool IsSecret;

    /// <summary>The count and what else tells too much about a secret.</summary>
    public GameObject? SecretAmount;
    public Image? SecretBadge;
    public float SecretWaitSec = 1;
    public string SecretAnimName = "";
    public float SecretAnimWaitSec = 0.2f;

    /// <summary>Marks what is there for a time only.</summary>
    public bool IsDispLimitedIcon;

    protected ItemParam? mSecretItemParam;
    private bool mReqExchgSecretIcon;
    private Tooltip? mTooltip;

    protected static GameManager Hub => GameManager.Instance;
    protected static string GetSecretIconPath() => "ItemIcon/" + ICON_NAME_UNKNOWN;

    /// <summary>Whether there is something behind the secret.</summary>
    protected virtual bool HasSecret => mSecretItemParam is not null;

    public override bool HasTooltip => Tooltip && FindItem(out _, out _);

    public override void ShowTooltip(Vector2 screen) => OpenTooltip(screen, false);

    public override void ShowTooltipByTap(Vector2 screen) => OpenTooltip(screen, true);

    public override void OnPointerDown(PointerInfo p)
    {
        if (Tooltip || !TapTooltip) base.OnPointerDown(p);
        else if (!DeviceInput.Up(0) && !DeviceInput.Up(1) && !DeviceInput.Up(2)) ShowTooltipByTap(PlaceOnCanvas);
    }

    public override void UpdateValue()
    {
        if (!FindItem(out var item, out int num)) return;
        Refresh_Item(item);
        if (Num) Num!.Text = Written.Number(num);
        if (NumSlider) NumSlider!.Value = item.cap > 0 ? (float)num / item.cap : 0;
        if (!HaveNum) return;
        int owned = GetHaveNum(item);
        HaveNum!.Text = owned < 0 ? "" : LocalizedText.Get("sys.QUESTRESULT_REWARD_ITEM_HAVE", owned);
    }

    /// <summary>What a note beside the icon says.</summary>
    protected virtual (string Name, string About) Describe() => FindItem(out var item, out _) ? (item.name, item.Expr) : ("", "");

    /// <summary>Turns a secret over.</summary>
    public virtual void ExchgSecretIcon()
    {
        if (!IsSecret || mReqExchgSecretIcon || !HasSecret) return;
        mReqExchgSecretIcon = true;
        StartTask(exchgSecretIcon());
    }

    protected override void OnDestroy() => GameUtility.DestroyGameObject(mTooltip);

    protected virtual void Reveal()
    {
        if (mSecretItemParam is { } item) Paint(AssetPath.ItemIcon(item), GameSettings.Instance.GetItemFrame(item));
    }

    /// <summary>Shows an item's picture, or that there is one.</summary>
    protected void Refresh_Item(ItemParam item)
    {
        mSecretItemParam = item;
        if (IsSecret) Hide();
        else Paint(AssetPath.ItemIcon(item), GameSettings.Instance.GetItemFrame(item));
        if (IsDispLimitedIcon) MarkLimited(item);
    }

    private void MarkLimited(ItemParam item)
    {
        bool marked = item.IsLimited && !IsSecret;
        var mark = this.Get<ItemLimitedIconAttach>() ?? (marked ? GameObject.Add<ItemLimitedIconAttach>() : null);
        if (marked) mark!.Refresh(item);
        else mark?.Hide();
    }

    protected void Hide()
    {
        Paint(GetSecretIconPath(), GameSettings.Instance.ItemIcons.NormalFrames?.FirstOrDefault() ?? Frame.OrNull()?.Sprite);
        SecretAmount.OrNull()?.SetActive(false);
        if (SecretBadge) SecretBadge!.Enabled = false;
    }

    protected void Paint(string? path, Sprite? frame)
    {
        if (Icon) Hub.ApplyTextureAsync(Icon, path);
        if (Frame) Frame!.Sprite = frame;
    }

    /// <summary>How many the player has; -1 for things never owned.</summary>
    protected static int GetHaveNum(ItemParam item) =>
        item.iname == GiftRecieveItemData.CoinItem ? Hub.Player.Coin : Hub.Player.FindItemDataByItemID(item.iname)?.Num ?? -1;

    protected bool FindItem([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out ItemParam? item, out int num)
    {
        (item, num) = (null, 0);
        switch (InstanceType)
        {
            case GameParameter.ItemInstanceTypes.Any when DataSource.FindDataOfClass<ItemData>(GameObject, null) is { } stack:
                (item, num) = (stack.Param, stack.Num);
                break;
            case GameParameter.ItemInstanceTypes.Any:
                item = DataSource.FindDataOfClass<ItemParam>(GameObject, null);
                break;
            case GameParameter.ItemInstanceTypes.Inventory when Hub.Player.Inventory.ElementAtOrDefault(InstanceIndex) is { } held:
                (item, num) = (held.Param, held.Num);
                break;
            case GameParameter.ItemInstanceTypes.Equipment:
                item = DataSource.FindDataOfClass<EquipData>(GameObject, null)?.ItemParam;
                break;
            case GameParameter.ItemInstanceTypes.EnhanceMaterial when DataSource.FindDataOfClass<EnhanceMaterial>(GameObject, null)?.item is { } spent:
                (item, num) = (spent.Param, spent.Num);
                break;
            case GameParameter.ItemInstanceTypes.EnhanceEquipData:
                item = DataSource.FindDataOfClass<EnhanceEquipData>(GameObject, null)?.equip?.ItemParam;
                break;
            case GameParameter.ItemInstanceTypes.SellItem when DataSource.FindDataOfClass<SellItem>(GameObject, null) is { } sold:
                (item, num) = (sold.item.Param, sold.num);
                break;
            case GameParameter.ItemInstanceTypes.QuestReward:
                var quest = SceneBattle.Instance.OrNull()?.Battle?.GetQuest() ?? DataSource.FindDataOfClass<QuestParam>(GameObject, null);
                if (quest?.bonusObjective?.ElementAtOrDefault(InstanceIndex) is not { itemType: not (RewardType.Artifact or RewardType.ConceptCard) } mission) break;
                (item, num) = (Hub.MasterParam.GetItemParam(mission.item, false), mission.itemNum);
                break;
        }
        return item is not null;
    }

    private void OpenTooltip(Vector2 screen, bool byTap)
    {
        if (mTooltip || AssetManager.Load<Tooltip>(TooltipPath) is not { } template) return;
        mTooltip = Objects.Copy(template);
        float half = mTooltip.BodySize.X / 2;
        VIDA.Tooltip.TooltipPosition = new(Math.Clamp(screen.X, half, Viewport.Width - half), screen.Y + ((RectTransform)Transform).Rect.Height / 2);
        if (FindItem(out var item, out _)) DataSource.Bind(mTooltip.GameObject, item);
        if (DataSource.FindDataOfClass<RuneData>(GameObject, null) is { } rune) DataSource.Bind(mTooltip.GameObject, rune);
        if (byTap) (mTooltip.DestroyDelay, mTooltip.CloseOnPress) = (0, true);
        var (name, about) = IsSecret ? (LocalizedText.Get("sys.ITEMTOOLTIP_SECRET_NAME"), LocalizedText.Get("sys.ITEMTOOLTIP_SECRET_DESC")) : Describe();
        GameUtility.SetText(mTooltip.TextName, name);
        GameUtility.SetText(mTooltip.TextDesc, about);
    }

    private IEnumerator exchgSecretIcon()
    {
        if (SecretWaitSec > 0) yield return WaitFor.Seconds(SecretWaitSec);
        if (!string.IsNullOrEmpty(SecretAnimName)) GameUtility.SetAnimatorTrigger(GameObject, SecretAnimName);
        if (SecretAnimWaitSec > 0) yield return WaitFor.Seconds(SecretAnimWaitSec);
        Reveal();
        SecretAmount.OrNull()?.SetActive(true);
        if (SecretBadge) SecretBadge!.Enabled = true;
        mReqExchgSecretIcon = IsSecret = false;
    }
}
