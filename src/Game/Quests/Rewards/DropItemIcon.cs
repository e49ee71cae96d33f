namespace VIDA;

/// <summary>The icon of one thing found, which may be a card. A rune tells all about itself.</summary>
public class DropItemIcon : ItemIcon, ILookedAt
{
    /// <summary>What was found says itself whether it is a secret.</summary>
    public bool IsUpdateValueWithSecretFlag;
    public Label? NameText;
    private ConceptCardParam? mSecretConceptCardParam;

    protected override bool HasSecret => base.HasSecret || mSecretConceptCardParam is not null;

    public override bool HasTooltip => Rune is null && (base.HasTooltip || (Tooltip && (Card is not null || Drop is not null)));

    private ConceptCardParam? Card => DataSource.FindDataOfClass<ConceptCardParam>(GameObject, null);
    private RuneData? Rune => DataSource.FindDataOfClass<RuneData>(GameObject, null);
    private QuestResult.DropItemData? Drop => DataSource.FindDataOfClass<QuestResult.DropItemData>(GameObject, null);

    public override void UpdateValue()
    {
        if (FindItem(out _, out _)) base.UpdateValue();
        else if (Card is { } card) Refresh_ConceptCard(card);
        else if (Drop is { } drop) Refresh_DropItem(drop);
    }

    public GameObject? LookCloser() => Rune is { } rune ? CloserLook.AtRune(new BindRuneData(rune), this) : null;

    /// <summary>Puts the picture above its frame, or below.</summary>
    public void SwapIconFramePriority(bool iconIsTop) => UIUtility.Stack(Icon, Frame, iconIsTop);

    protected override (string Name, string About) Describe()
    {
        if (FindItem(out _, out _)) return base.Describe();
        if ((Card ?? Drop?.conceptCardParam) is { } card) return (card.name, card.expr);
        return Drop?.itemParam is { } item ? (item.name, item.Expr) : ("", "");
    }

    protected override void Reveal()
    {
        if (base.HasSecret) base.Reveal();
        else if (mSecretConceptCardParam is { } card) PaintCard(card);
    }

    private void Refresh_DropItem(QuestResult.DropItemData drop)
    {
        if (IsUpdateValueWithSecretFlag) IsSecret = drop.mIsSecret;
        if (drop.IsItem && drop.itemParam is { } item)
        {
            Refresh_Item(item);
            SwapIconFramePriority(true);
            if (HaveNum && GetHaveNum(item) is >= 0 and var owned) HaveNum!.Text = LocalizedText.Get("sys.QUESTRESULT_REWARD_ITEM_HAVE", owned);
        }
        else if (drop.conceptCardParam is { } card) Refresh_ConceptCard(card);
        if (Num) Num!.Text = Written.Number(drop.Num);
        GameUtility.SetText(NameText, IsSecret ? LocalizedText.Get("sys.ITEMTOOLTIP_SECRET_NAME") : Describe().Name);
    }

    private void Refresh_ConceptCard(ConceptCardParam card)
    {
        mSecretConceptCardParam = card;
        if (IsSecret)
        {
            Hide();
            SwapIconFramePriority(true);
        }
        else PaintCard(card);
    }

    private void PaintCard(ConceptCardParam card)
    {
        Paint(AssetPath.ConceptCardIcon(card), GameSettings.Instance.GetConceptCardFrame(card));
        SwapIconFramePriority(false);
    }
}
