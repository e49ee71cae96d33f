namespace VIDA;

/// <summary>The marks on a unit in the list.</summary>
public class UnitListItemBadge : Component
{
    /// <summary>Could grow or join now.</summary>
    public GameObject m_Badge;

    /// <summary>
    /// Stands out on it where growth pays in the very next battle: for members of the party whose next rank, job, diamond or rune can be had at once, and for whoever
    /// can join. After a while there is something for everybody in the bag, and a bright mark on all of them would say nothing.
    /// </summary>
    public GameObject m_AtOnce;

    /// <summary>Has a tale to tell that can be played now.</summary>
    public GameObject m_CharacterQuest;
    public GameObject m_Favorite;

    /// <param name="isBrowsing">The player only looks at the crew, and chooses nobody for anything.</param>
    public void Refresh(UnitListWindow.Data entry, bool isBrowsing, bool isInParty)
    {
        var unit = entry.unit;
        if (isBrowsing) unit?.UpdateGrowthBadges();
        m_Badge.SetActive(isBrowsing && (unit == null ? entry.param?.CheckEnableUnlock() == true : unit.BadgeState != 0));
        m_AtOnce.SetActive(isBrowsing && (unit is null || isInParty && ((unit.BadgeState & (UnitBadgeTypes.EnableAwaking | UnitBadgeTypes.EnableRune)) != 0 || unit.CheckJobRankUpAllEquip())));
        m_CharacterQuest.SetActive(isBrowsing && unit?.IsOpenCharacterQuest() == true && unit.GetCurrentCharaEpisodeData() is { IsAvailable: true });
        m_Favorite.SetActive(unit?.IsFavorite == true && entry.support == null);
    }
}
