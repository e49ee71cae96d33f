/*
 * Picks the window that fits a thing and hands that window its data. At tries its cases from the
 * top, so a rune goes before the gift types, and those before the looser tests for units and
 * skins; what is left counts as an item. The other methods look up the thing, open the window,
 * then bind the data to it or pass it through GlobalVars. They answer null when the thing is
 * unknown or the window does not open, and callers keep the answer to know whether a window is
 * there.
 */
namespace VIDA;

/// <summary>Opens the window that tells all about a thing of any kind, before the player pays for it or chooses it.</summary>
public static class CloserLook
{
    public const string CardPath = "UI/CardOnSale";

    private static MasterParam Master => GameManager.Instance.MasterParam;
    private static PlayerData Player => GameManager.Instance.Player;

    /// <summary>There is more to know than a description.</summary>
    public static bool SaysMore(GiftRecieveItemData? thing) =>
        thing != null && (thing.type is GiftTypes.Artifact or GiftTypes.ConceptCard || IsUnit(thing) || Master.IsSkinItem(thing.iname));

    /// <summary>Answers the window, if the thing has one.</summary>
    public static GameObject? At(GiftRecieveItemData? thing, Component owner) => thing switch
    {
        null => null,
        { rune: { } rune } => AtRune(new BindRuneData(rune), owner),
        { type: GiftTypes.Artifact } => AtArtifact(Master.GetArtifactParam(thing.iname), owner),
        { type: GiftTypes.ConceptCard } => AtCard(ConceptCardData.CreateConceptCardDataForDisplay(thing.iname)),
        { type: GiftTypes.Award } when Master.GetAwardParam(thing.iname) is { } title => UIUtility.SystemMessage(title.name, title.expr, null),
        { type: GiftTypes.Gold } => AtMoney("sys.GOLD_NAME", Player.Gold),
        { type: GiftTypes.ArenaCoin } => AtMoney("sys.ARENA_COIN", Player.ArenaCoin),
        { type: GiftTypes.MultiCoin } => AtMoney("sys.MULTI_COIN", Player.MultiCoin),
        { type: GiftTypes.KakeraCoin } => AtMoney("sys.PIECE_POINT", Player.PiecePoint),
        _ when IsUnit(thing) => AtUnit(thing.iname, owner),
        _ when Master.IsSkinItem(thing.iname) && Master.FindSkinOwner(thing.iname, out var skin, out _) => AtClothes(skin!, owner),
        _ => AtItem(thing.iname, owner),
    };

    public static GameObject? AtItem(string iname, Component owner)
    {
        // The item is looked up first, so an unknown name opens nothing.
        if (Master.GetItemParam(iname, false) is not { } item || Popup.Open<ItemCloseUp>(ItemCloseUp.PATH, owner) is not { } window) return null;
        DataSource.Bind(window.GameObject, item);
        // ItemCloseUp fills its fields from these bindings in Start, so both have to be there by
        // then.
        DataSource.Bind(window.GameObject, Player.FindItemDataByItemID(iname));
        return window.GameObject;
    }

    public static GameObject? AtArtifact(ArtifactParam? artifact, Component owner)
    {
        if (artifact == null || Popup.Open<ArtifactDetailWindow>(ArtifactDetailWindow.PATH, owner) is not { } window) return null;
        DataSource.Bind(window.GameObject, artifact);
        return window.GameObject;
    }

    /// <summary>One of the player's, with what it gives to whoever wears it.</summary>
    public static GameObject? AtArtifact(ArtifactData artifact, Component owner)
    {
        // The other overload opens the window and binds the general data, and this one adds the
        // player's own piece to it.
        if (AtArtifact(artifact.ArtifactParam, owner) is not { } window) return null;
        DataSource.Bind(window, artifact);
        // When nobody wears the artifact, the window stays without a unit and a job, which is no
        // failure.
        if (!Player.FindOwner(artifact, out var unit, out var job)) return window;
        DataSource.Bind(window, unit);
        DataSource.Bind(window, job);
        return window;
    }

    public static GameObject? AtRune(BindRuneData? rune, Component owner)
    {
        // A rune comes from the player's data and not from a name, so it is passed on whole and
        // drawn directly.
        if (rune?.Rune is null || Popup.Open<RuneCloseUp>(RuneCloseUp.PATH, owner) is not { } window) return null;
        window.mRuneDrawInfo.SetDrawParam(rune);
        return window.GameObject;
    }

    public static GameObject? AtCard(ConceptCardData? card)
    {
        if (card == null || AssetManager.Load<GameObject>(CardPath) is not { } window) return null;
        // The card travels through GlobalVars instead of a binding, so it has to be set before the
        // copy of the window exists.
        GlobalVars.SelectedConceptCardData.Set(card);
        return Objects.Copy(window);
    }

    public static GameObject? AtUnit(string iname, Component owner)
    {
        // The window takes the name and looks up the rest by itself, so nothing is bound here.
        if (Master.FindUnitParam(iname) is null || Popup.Open<UnitGetDetail>(UnitGetDetail.PATH, owner) is not { } window) return null;
        window.Refresh(iname);
        return window.GameObject;
    }

    /// <summary>Shows clothes on each of those whom they fit.</summary>
    private static GameObject? AtClothes(ArtifactParam skin, Component owner)
    {
        // The one skin is paired with each unit that lists it; units without a list drop out. With
        // three such units the preview gets three pairs, and index 0 points at the first. Both
        // globals are set before the window opens.
        GlobalVars.PreviewSkinList = [.. Master.GetAllUnits().Where(unit => unit.skins?.Contains(skin.iname) == true).Select(unit => (unit, skin))];
        GlobalVars.SelectedSkinForPreview = 0;
        return Popup.Open<UnitSkinPreview>(UnitSkinPreview.PATH, owner).OrNull()?.GameObject;
    }

    /// <summary>
    /// Money has no window of its own: a system message bears its name as the title and the amount
    /// held as the text.
    /// </summary>
    private static GameObject? AtMoney(string name, int held) => UIUtility.SystemMessage(LocalizedText.Get(name), LocalizedText.Get("sys.COIN_AMOUNT", Written.Number(held)), null);

    /// <summary>Each unit also has an item of its name, as which it lies among presents.</summary>
    private static bool IsUnit(GiftRecieveItemData thing) =>
        Master.GetItemParam(thing.iname, false) is null or { type: EItemType.Unit } && Master.FindUnitParam(thing.iname) is not null;
}

/// <summary>What an item is for, and how many the player has.</summary>
public class ItemCloseUp : Popup
{
    public const string PATH = "UI/ItemCloseUp";

    protected override void Start() => GameParameter.UpdateAll(GameObject);
}
