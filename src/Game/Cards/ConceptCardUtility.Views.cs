using static VIDA.Showing;

namespace VIDA;

// What several views of a card draw alike.
public static partial class ConceptCardUtility
{
    /// <summary>Whether the card has fought already in the guild war whose party is being put together.</summary>
    public static bool IsUsedInGuildWar(ConceptCardData? card) => card != null && GvGManager.Instance is { IsGvGUsedNotSelect: true } war && war.GvGUsedList.IsConceptCardUsed(card.UniqueID);

    /// <summary>Each child is a star, whose children "on", "up" and "off" are its looks. One that lacks the look is not counted.</summary>
    public static void ShowAwakeStars(GameObject? stars, int reached, int added = 0)
    {
        for (int child = 0, i = 0; stars != null && child < stars.Transform.ChildCount; child++)
        {
            var star = stars.Transform.Child(child);
            string wanted = i < reached ? "on" : i < reached + added ? "up" : "off";
            for (int look = 0; look < star.ChildCount; look++) Reveal(star.Child(look), star.Child(look).GameObject.Name == wanted);
            if (star.Find(wanted) != null) i++;
        }
    }

    /// <summary>A card with levels of its own never awakens, and so has no stars.</summary>
    public static void ShowAwakeStars(GameObject stars, ConceptCardData card)
    {
        ShowAwakeStars(stars, card.AwakeCount);
        for (int i = 0; i < stars.Transform.ChildCount; i++) Reveal(stars.Transform.Child(i), card.IsEnableAwake);
    }

    /// <summary>The note that a card counts for less in the sub slot.</summary>
    public static void ShowDecrease(GameObject? note, Label? text, bool applies, int rate)
    {
        Reveal(note, applies && rate > 0);
        SetDecreaseEffectRateText(text, rate);
    }

    /// <summary>How full the gauge of a level is.</summary>
    public static float Progress(int nextExp, int expTbl) => 1 - nextExp / (float)expTbl;

    public static void ScrollToTop(Component window)
    {
        foreach (var bar in window.AllInChildren<Scrollbar>(inactive: true)) bar.Value = 1;
    }

    /// <summary>Opens a template on a canvas of its own, which goes with it.</summary>
    public static GameObject Overlay(GameObject template)
    {
        var canvas = UIUtility.PushCanvas();
        var window = Objects.Copy(template, canvas.Transform);
        window.Add<DestroyEventListener>().Listeners += _ => GameUtility.DestroyGameObject(canvas);
        return window;
    }

    /// <summary>Opens the window in which a unit's card is chosen.</summary>
    public static ConceptCardEquipWindow? OpenEquipWindow(UnitData unit, int slot, Action closed)
    {
        if (AssetManager.Load<GameObject>(ConceptCardSlots.CONCEPT_CARD_EQUIP_WINDOW_PREFAB_PATH)?.Get<ConceptCardEquipWindow>() is not { } template) return null;
        var window = Objects.Copy(template);
        window.GameObject.Add<DestroyEventListener>().Listeners += _ => closed();
        window.Init(unit, slot);
        return window;
    }
}
