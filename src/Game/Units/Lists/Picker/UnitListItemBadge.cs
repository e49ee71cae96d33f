namespace VIDA;

/// <summary>The marks on a unit in the list.</summary>
public class UnitListItemBadge : Component
{
    /// <summary>Could grow or join now.</summary>
    public GameObject m_Badge;

    /// <summary>
    /// Stands out on it where growth pays in the very next battle: for members of the story's party whose next rank, job or rune can be had at once, whose skills wait for
    /// a rank, who could keep a free card, or who stand below the story's next quest and have something to read, for the one who would then outdo a member, and for whoever
    /// can join. After a while there is something for everybody in the bag, and a bright mark on all of them would say nothing.
    /// </summary>
    public GameObject m_AtOnce;

    /// <summary>Has a tale to tell that can be played now.</summary>
    public GameObject m_CharacterQuest;
    public GameObject m_Favorite;

    /// <param name="isBrowsing">The player only looks at the crew, and chooses nobody for anything.</param>
    public void Refresh(UnitListWindow.Data entry, bool isBrowsing)
    {
        var unit = entry.unit;
        if (isBrowsing) unit?.UpdateGrowthBadges();
        bool paysNow = isBrowsing && (unit is null || entry.isPromising || IsInStory(unit) && PaysNow(unit));
        m_Badge.SetActive(isBrowsing && (unit == null ? entry.param?.CheckEnableUnlock() == true : unit.BadgeState != 0 || paysNow));
        m_AtOnce.SetActive(paysNow);
        m_CharacterQuest.SetActive(isBrowsing && unit?.IsOpenCharacterQuest() == true && unit.GetCurrentCharaEpisodeData() is { IsAvailable: true });
        m_Favorite.SetActive(unit?.IsFavorite == true && entry.support == null);
    }

    // Those in other parties bear the same mark "In party", but fight only there.
    private static bool IsInStory(UnitData unit) => GameManager.Instance.Player.Partys.FirstOrDefault()?.IsPartyUnit(unit.UniqueID) == true;

    // Awakening raises the highest level, which is of use to those who have reached it.
    private static bool PaysNow(UnitData unit) =>
        unit.BadgeState.HasFlag(UnitBadgeTypes.EnableRune) || UnitToolTipWindow.CanRankUp(unit) || GameManager.Instance.Player.ShouldRankUpSkills(unit)
        || unit.BadgeState.HasFlag(UnitBadgeTypes.EnableAwaking) && !unit.CheckGainExp()
        || UnitToolTipWindow.ShouldRead(unit) || AutoEquipConceptCard.CanFill(unit, 0);
}
