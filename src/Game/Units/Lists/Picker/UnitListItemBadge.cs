namespace VIDA;

/// <summary>The marks on a unit in the list.</summary>
public class UnitListItemBadge : Component
{
    /// <summary>Would be clearly better with what lies in the bag, and goes along in the story; or could join.</summary>
    public GameObject m_Badge;

    /// <summary>Has a tale to tell that can be played now.</summary>
    public GameObject m_CharacterQuest;
    public GameObject m_Favorite;

    /// <param name="isBrowsing">The player only looks at the crew, and chooses nobody for anything.</param>
    public void Refresh(UnitListWindow.Data entry, bool isBrowsing)
    {
        var unit = entry.unit;
        if (isBrowsing) unit?.UpdateGrowthBadges();
        m_Badge.SetActive(isBrowsing && (unit == null ? entry.param?.CheckEnableUnlock() == true : unit.BadgeState.HasFlag(UnitBadgeTypes.EnableEquipment)));
        m_CharacterQuest.SetActive(isBrowsing && unit?.IsOpenCharacterQuest() == true && unit.GetCurrentCharaEpisodeData() is { IsAvailable: true });
        m_Favorite.SetActive(unit?.IsFavorite == true && entry.support == null);
    }
}
