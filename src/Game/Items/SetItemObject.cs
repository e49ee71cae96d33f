/*
 * Shows a reward by switching on the one icon that fits its kind and writing a localized line with
 * its name and amount. SetItemDesc is the full call and goes through SetIconActive, which can also
 * be called alone when no text is wanted.
 */
namespace VIDA;

/// <summary>Shows one reward by the icon of its kind, and a line about it.</summary>
public class SetItemObject : Component
{
    public GameObject? UnitIcon, AwardIcon, ArtifactIcon, GoldIcon, CoinIcon, ItemIcon, CardIcon;
    public Label? ItemDesc;

    public void SetIconActive(GiftTypes type)
    {
        (GameObject? Icon, GiftTypes Kind)[] icons =
        [
            (ItemIcon, GiftTypes.Item), (GoldIcon, GiftTypes.Gold), (CoinIcon, GiftTypes.Coin), (ArtifactIcon, GiftTypes.Artifact),
            (UnitIcon, GiftTypes.Unit), (AwardIcon, GiftTypes.Award), (CardIcon, GiftTypes.ConceptCard),
        ];
        // Several kinds may share an icon.
        foreach (var (icon, _) in icons) GameUtility.SetGameObjectActive(icon, false);
        // This must come after the loop, which would otherwise hide the chosen icon again. For a
        // kind missing from the table Array.Find gives a default tuple, whose Icon is null, so no
        // icon is switched on.
        GameUtility.SetGameObjectActive(Array.Find(icons, icon => icon.Kind == type).Icon, true);
    }

    public void SetItemDesc(GiftTypes type, string name, int num)
    {
        SetIconActive(type);
        string? line = type switch
        {
            GiftTypes.Item or GiftTypes.Artifact or GiftTypes.Unit => LocalizedText.Get("sys.CHALLENGE_REWARD_ITEM", name, num),
            GiftTypes.Gold => LocalizedText.Get("sys.CHALLENGE_REWARD_GOLD", num),
            GiftTypes.Coin => LocalizedText.Get("sys.CHALLENGE_REWARD_COIN", num),
            GiftTypes.Award => name,
            GiftTypes.ConceptCard => LocalizedText.Get("sys.CHALLENGE_REWARD_CONCEPT_CARD", name, num),
            _ => null,
        };
        // A kind without a case leaves the label's earlier text in place.
        if (line is not null) GameUtility.SetText(ItemDesc, line);
    }
}
