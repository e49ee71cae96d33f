namespace VIDA;

/// <summary>Draws the result that is bound above it, of whatever kind. Shards that came in place of a unit show that unit.</summary>
public class GachaDropView : Component, IGameParameter
{
    /// <summary>From this rarity on, counted from 0, a result is worth some fuss.</summary>
    public const int TopRarity = 4;

    public RawImage? Picture;

    /// <summary>For cards whose picture has to be put together.</summary>
    public ConceptCardCompositeRenderer? Composite;

    /// <summary>Shows whole figures and whole cards.</summary>
    public bool IsLarge;

    public ImageArray? Ground, Element;
    public GameObject[] Pips = [];
    public Label? Name, About;

    /// <summary>How many, where it is more than one.</summary>
    public Label? Count;

    public GameObject? Shards;
    public Label? ShardCount;

    /// <summary>The sign of a rune's set.</summary>
    public ImageArray? RuneSet;

    /// <summary>Who comes with a card, and a mark for a card that dresses somebody.</summary>
    public RawImage? Guest;
    public GameObject? Dresses;

    /// <summary>Shows for the rarest results.</summary>
    public GameObject? Shine;

    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<GachaDropData>(GameObject, null) is not { } drop) return;
        var unit = drop.unit ?? drop.unitOrigin;
        if (Picture) Paint(Picture!, PictureOf(drop, unit));
        Composite.OrNull()?.Setup(unit is null ? drop.conceptcard : null);
        if (Ground) Ground!.ImageIndex = Math.Min(drop.Rare, Ground.Images.Length - 1);
        if (unit is not null) Element.OrNull()?.ImageIndex = (int)unit.element;
        GameUtility.SetGameObjectActive(Element, unit is not null);
        var rune = drop.item is { type: EItemType.Rune } stone ? GameManager.Instance.MasterParam.GetRuneParamByItemId(stone.iname) : null;
        if (rune is not null) RuneSet.OrNull()?.ImageIndex = rune.SetEffTypeIconIndex;
        GameUtility.SetGameObjectActive(RuneSet.OrNull()?.Transform.Parent?.GameObject, rune is not null); // with its plate
        for (int i = 0; i < Pips.Length; i++) Pips[i].SetActive(i <= drop.Rare);
        GameUtility.SetText(Name, unit?.name ?? (drop.isCoin ? LocalizedText.Get("sys.KILN_GEMS") : drop.isGold ? LocalizedText.Get("sys.KILN_GOLD") : drop.Name));
        GameUtility.SetText(About, unit is not null ? GameManager.Instance.MasterParam.GetJobParam(unit.GetJobId(0)).name
            : drop.item?.Expr ?? drop.artifact?.Expr ?? drop.conceptcard?.expr ?? "");
        GameUtility.SetText(Count, unit is null && drop.num > 1 ? "×" + Written.Number(drop.num) : "");
        GameUtility.SetText(ShardCount, $"+{drop.num}");
        GameUtility.SetGameObjectActive(Shards, drop.unitOrigin is not null);
        if (Guest && drop.cardunit is { } guest) Paint(Guest!, AssetPath.UnitIconSmall(guest, guest.GetJobId(0)));
        GameUtility.SetGameObjectActive(Guest.OrNull()?.Transform.Parent?.GameObject, drop.cardunit is not null);
        GameUtility.SetGameObjectActive(Dresses, drop.conceptcard?.effects?.Any(static effect => !string.IsNullOrEmpty(effect.skin)) == true);
        GameUtility.SetGameObjectActive(Shine, drop.Rare >= TopRarity);
    }

    protected override void OnEnable() => UpdateValue();

    // Pictures differ in shape, so each keeps its own within the room that it is given.
    private static void Paint(RawImage picture, string? path)
    {
        var texture = path is null ? null : AssetManager.Load<Texture2D>(path);
        (picture.Texture, picture.Enabled) = (texture, texture is not null);
        if (texture is null) return;
        float shape = texture.Width / (float)texture.Height;
        picture.Transform.LocalScale = new(Math.Min(shape, 1), Math.Min(1 / shape, 1), 1);
    }

    private string? PictureOf(GachaDropData drop, UnitParam? unit) =>
        unit is not null ? IsLarge ? AssetPath.UnitImage(unit, unit.GetJobId(0)) : AssetPath.UnitIconMedium(unit, unit.GetJobId(0))
        : drop.conceptcard is { } card ? IsLarge ? AssetPath.ConceptCard(card) : AssetPath.ConceptCardIcon(card)
        : drop.artifact is { } artifact ? AssetPath.ArtifactIcon(artifact)
        : drop.isCoin ? "ItemIcon/it_gem" : drop.isGold ? "ItemIcon/it_gold" : AssetPath.ItemIcon(drop.item);
}
