/*
 * Registers how concept cards show their awake stars, awake picture and group icons, looking up
 * the bound card or card kind afresh each time an entry runs.
 */
namespace VIDA;

// Cards.
public partial class GameParameter
{
    private static void AddCards(ValueTable t)
    {
        t.Add(ParameterTypes.CONCEPTCARD_AWAKESTAR, static p => p.Bound<ConceptCardData>(), static (p, card) => ConceptCardUtility.ShowAwakeStars(p.GameObject, card));
        t.Add(ParameterTypes.CONCEPTCARD_AWAKE, static p =>
        {
            if (p.Get<ImageArray>() is not { } images) return;
            var card = p.Bound<ConceptCardData>();
            images.Enabled = card?.AwakeCount > 0;
            // A card at its level cap takes the last picture; below it, AwakeCount 1 takes index 0
            // and 3 takes index 2. No card leaves Enabled false, which is why card! holds here.
            if (images.Enabled) images.ImageIndex = card!.Lv >= card.LvCap ? images.Images.Length - 1 : card.AwakeCount - 1;
        });
        t.Add(ParameterTypes.CONCEPTCARD_GROUPICON, static p =>
        {
            var card = p.Bound<ConceptCardParam>() ?? p.Bound<ConceptCardData>()?.Param;
            p.InChildren<ImageSpriteSheet>(inactive: true).Repeat(card?.concept_card_groups, static (icon, group) =>
            {
                icon.ForceLoad();
                icon.SetSprite(group);
            });
        });
    }
}
