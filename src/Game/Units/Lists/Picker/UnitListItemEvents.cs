using Section = VIDA.UnitListSortWindow.SelectType;

namespace VIDA;

/// <summary>An entry of the unit list, with the value that the list is sorted by and the marks that apply to it.</summary>
public class UnitListItemEvents : Component, ILookedAt
{
    public GameObject Body, Empty;
    public Label Value;

    /// <summary>Behind the price of somebody who is lent.</summary>
    public GameObject Coin;

    /// <summary>In the place that is being filled; in a party; can't be chosen; another form of this person is placed.</summary>
    public GameObject Select, Use, NoEntry, SameUnit;

    public UnitListItemBadge Badge;
    public GameObject Friend;

    /// <summary>Would win a star in the quest for which the party is formed.</summary>
    public GameObject WinsStar;
    public VIDA_Button Look;

    private UnitListWindow.Data? mEntry;
    private bool mIsBrowsing;

    /// <summary>Whoever looks through the crew needn't: a click shows all there is.</summary>
    public GameObject? LookCloser() => mIsBrowsing || mEntry is not { unit: not null } entry ? null
        : entry.support is null ? ShowToolTip(entry)
        : this.Get<SupportIcon>()?.LookCloser();

    public void Bind(UnitListWindow.Data entry, Section section, UnitListWindow.EditType purpose)
    {
        bool isBrowsing = purpose == UnitListWindow.EditType.DEFAULT;
        (mEntry, mIsBrowsing) = (entry, isBrowsing);
        var (unit, param) = (entry.unit, entry.param);
        DataSource.Bind(GameObject, param);
        DataSource.Bind(GameObject, unit);
        DataSource.Bind(GameObject, entry.support);
        Friend.SetActive(entry is { support.IsFriend: true, partySelect: false, interactable: true });
        WinsStar.SetActive(purpose == UnitListWindow.EditType.PARTY && PartyWindow2.Instance?.Quest?.HasStarFor(unit?.UnitID) == true);
        Look.GameObject.SetActive(!isBrowsing && unit != null);
        Body.SetActive(param != null);
        this.Get<GuildTrainingUnitListCampaign>()?.Setup(entry.guild_training_drop > 0 || entry.bringsMore, entry.guild_training_time > 0, entry.guild_training_limited);
        Empty.SetActive(param == null);
        Select.SetActive(entry.partySelect);
        bool isInStory = unit != null && GameManager.Instance.Player.IsInStory(unit);
        string? use = purpose is UnitListWindow.EditType.DEFAULT or UnitListWindow.EditType.EQUIP or UnitListWindow.EditType.SHOP_EQUIP ? isInStory ? "PARTY" : null
            : entry.partySelect ? null
            : purpose is UnitListWindow.EditType.GUILD_TRAINING ? entry.partyMainSlot != -1 ? "TRAINING" : null
            : entry is { hasRanks: false } and ({ partyMainSlot: not -1 } or { partySubSlot: not -1 }) ? "PARTY"
            : entry.partyMainSlot == 0 ? "FIRST"
            : entry.partyMainSlot > 0 ? "MEMBER"
            : entry.partySubSlot != -1 ? "RESERVE"
            : entry.gvgPresetNum > 0 ? "TEAM" : null;
        bool isResting = entry.gvgUsedUnit > 0; // whoever still rests can be put into a team for later days
        NoEntry.SetActive(isResting || !entry.interactable);
        Use.SetActive(use != null && !NoEntry.Active);
        if (use != null) GameUtility.SetText(Use.InChildren<Label>(), LocalizedText.Get("sys.UNITLIST_IN_" + use, entry.partyMainSlot + 1, entry.gvgPresetNum));

        if (isResting) GameUtility.SetText(NoEntry.InChildren<Label>(), LocalizedText.Get("sys.GVG_REMAIN_USED_UNIT", entry.gvgUsedUnit));
        else if (!entry.interactable) GameUtility.SetText(NoEntry.InChildren<Label>(), LocalizedText.Get(entry.refusal ?? "sys.UNITLIST_NO_OTHER", entry.partyIndex + 1));
        SameUnit.SetActive(entry is { interactable: true, sameUnit: true } && !isResting);
        Badge.Refresh(entry, isBrowsing);
        this.Get<Selectable>()!.Interactable = entry.interactable;
        Body.Get<CanvasGroup>()?.Alpha = entry.interactable ? 1 : 0.5f;
        Coin.SetActive(entry.support != null);
        if (param == null) return;

        // Where the face says it all, the line shows the unit's power. An order of names has to show these.
        bool showsName = section == Section.NAME && !GlobalVars.ShowUnitNames;
        if (section is Section.TIME or Section.RARITY or Section.LEVEL or Section.NAME) section = Section.TOTAL;
        Value.Text = entry.support is { } lent ? LocalizedText.Get("sys.UNITLIST_LENDER", lent.PlayerName, Written.Number(lent.Cost))
            : unit == null
            ? LocalizedText.Get("sys.UNITLIST_PIECES", entry.pieceAmount, param.GetUnlockNeedPieces())
            : showsName ? param.name
            : $"{UnitListSortWindow.GetText(section)} {Written.Number(UnitListSortWindow.GetSortStatus(entry, section))}";
    }

    protected override void Awake() => Popup.Bind(Look, () => LookCloser());

    /// <summary>A party with loadouts of its own keeps them only for its members.</summary>
    private GameObject? ShowToolTip(UnitListWindow.Data entry)
    {
        if (Popup.Open<UnitToolTipWindow>(UnitToolTipWindow.PATH, this) is not { } window) return null;
        bool isMember = entry is { partySelect: true } or { partyMainSlot: not -1 } or { partySubSlot: not -1 };
        window.Setup(entry.unit!, isMember || !UnitOverWriteUtility.IsNeedOverWrite(GlobalVars.OverWritePartyType), PartyWindow2.Instance?.Quest?.lv);
        var list = this.InParents<UnitListWindow>();
        window.OnClosed = () =>
        {
            list.OrNull()?.OnActivate(UnitListWindow.INPUT_LIST_REMAKE);
            PartyWindow2.Instance?.Activated(PartyWindow2.PIN_INPUT_FORCE_REFRESH_NOTEAM); // the party below shows the same units
        };
        return window.GameObject;
    }
}
