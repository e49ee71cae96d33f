namespace VIDA;

/// <summary>A part that an item is made of.</summary>
public class EquipRecipeItem : Component
{
    public GrowthRow Row;

    /// <summary>Something else covers what is short of it.</summary>
    public GameObject CommonIcon;

    public void Show(ItemParam part, int needed)
    {
        Row.ShowNeed(part, needed);
        GameUtility.SetText(Row.Detail, LocalizedText.Get(part.Recipe == null ? "sys.UE_TAP_FOR_QUESTS" : "sys.UE_TAP_FOR_RECIPE"));
    }

    public void SetIsCommon(bool isCommon)
    {
        CommonIcon.SetActive(isCommon);
        if (isCommon) GameUtility.SetText(Row.Detail, LocalizedText.Get("sys.UE_SUBSTITUTE"));
    }
}
