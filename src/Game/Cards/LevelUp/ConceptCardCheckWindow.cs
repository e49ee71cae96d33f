/*
 * Two confirmation views that read the choice held by ConceptCardManager and change nothing in it.
 * One lists the materials with their total experience, trust and cost, the other the awakening
 * items with the stars before and after. Both fill themselves once in Start, so the manager must
 * hold the final choice by then.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>The materials that a card is about to get, with what they give and cost.</summary>
public class ConceptCardCheckWindow : Component
{
    public ConceptCardIcon ListItemTemplate;
    public Label? GetExp, UsedZenny, GetTrust;

    protected override void Start()
    {
        // Without a manager or any chosen material, the template and the labels are left as they
        // are.
        if (ConceptCardManager.Instance is not { BulkSelectedMaterialList.Count: > 0 } manager) return;
        ListItemTemplate.Repeat(manager.BulkSelectedMaterialList, static (icon, some) =>
        {
            icon.Setup(some.mSelectedData);
            icon.SetCardNum(some.mSelectNum);
        });
        ConceptCardManager.CalcTotalExpTrustMaterialData(out int exp, out int trust);
        Put(GetExp, exp);
        ConceptCardManager.SubstituteTrustFormat(manager.SelectedConceptCardData, GetTrust, trust);
        Put(UsedZenny, ConceptCardManager.GalcTotalMixZenyMaterialData());
    }
}

/// <summary>The items that are about to awaken a card, and its stars before and after.</summary>
public class ConceptCardAwakeCheckWindow : Component
{
    public GrowthRow ListItemTemplate;
    public GameObject? StarStatusParent, AfterStarStatus;

    protected override void Start()
    {
        if (ConceptCardManager.Instance is not { SelectedConceptCardData: { } card } manager) return;
        // The manager's list maps an item's name to the number to be spent. An item for which the
        // card has no price gets 0 and is dropped, which also keeps the division below from
        // failing.
        var uses = manager.SelectedAwakeMaterialList.Select(use => (Item: use.Key, Num: use.Value, Price: card.Param.GetConcepLimitUpItemParam(use.Key)?.num ?? 0))
            .Where(static use => use.Price > 0).ToList();
        ListItemTemplate.Repeat(uses, static (row, use) => row.Show(MasterNow.GetItemParam(use.Item)!, use.Num));
        ConceptCardUtility.ShowAwakeStars(StarStatusParent, card.AwakeCount);
        // Each kind of item pays for its own awakenings in whole numbers. With a price of 3,
        // spending 6 adds 2 stars, and leftovers of different kinds are not pooled.
        ConceptCardUtility.ShowAwakeStars(AfterStarStatus, card.AwakeCount, uses.Sum(static use => use.Num / use.Price));
    }
}
