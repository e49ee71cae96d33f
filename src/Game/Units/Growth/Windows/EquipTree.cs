namespace VIDA;

/// <summary>A step on the way from what belongs in a slot down to one of its parts.</summary>
public class EquipTree : Component
{
    public GrowthRow Row;

    /// <summary>Leads here from the step before.</summary>
    public GameObject Arrow;
    public Image CursorImage;

    public void Show(ItemParam item, bool isFirst, Action onSelect)
    {
        Row.Show(item);
        Row.OnClick(onSelect);
        Arrow.SetActive(!isFirst);
    }

    /// <summary>The last step is the one whose recipe or quests are shown.</summary>
    public void SetIsLast(bool isLast) => CursorImage.Enabled = isLast;
}
