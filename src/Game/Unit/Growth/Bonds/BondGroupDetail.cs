namespace VIDA;

/// <summary>The chosen bond: who belongs to it, what its levels give, and the next step.</summary>
public class BondGroupDetail : Widget
{
    public Label mGroupBonusTxt, Closed, mNeedGoldTxt;
    public BondMember MemberTemplate;
    public GrowthRow mBuffTemplate;

    /// <summary>What the next level takes besides gold and everybody's shards.</summary>
    public GrowthRow mItemTemplate;
    public GameObject MissionBadge, mLevelUpBtnEffect;

    /// <summary>Stands in the price's place once there is no level left.</summary>
    public GameObject mCompleteMessage;
    public VIDA_Button mLevelUpBtn, mResetBtn, MissionBtn;

    private BondTop room;

    private BondGroupParam Group => room.SelectBondGroup!;
    private int Level => Group.GetBondData?.Lv ?? 0;

    /// <summary>What a level gives, a line each.</summary>
    public IEnumerable<string> GainsOf(int level) => (Group.GetGroupBuffParam?.Buffs ?? []).Where(buff => buff.Level == level).Select(static buff => buff.Expr);

    public void Refresh(BondTop of)
    {
        room = of;
        var levels = Group.GetGroupBuffParam?.Buffs ?? [];
        var next = levels.Find(level => level.Level == Level + 1 && !string.IsNullOrEmpty(level.BuffIname));
        mGroupBonusTxt.Text = Group.Name;
        Closed.Text = Group.IsOpen ? "" : LocalizedText.Get("sys.BOND_CLOSED");
        MemberTemplate.Repeat((Group.GetGroupBuffParam?.GetGroupUnitInames ?? []).Select(Master.GetUnitParam), (member, unit) =>
        {
            member.Show(unit);
            int shards = next?.GetBondPieceParam?.Materials.Find(need => need.UnitIname == unit.iname)?.Num ?? 0;
            member.Shards.OrNull()?.GameObject.SetActive(shards > 0);
            if (shards > 0) member.Shards!.ShowNeed(Master.GetItemParam(unit.piece)!, shards);
            Popup.Bind(member.Button, () => Popup.Open<BondMemberWindow>(BondMemberWindow.PATH, this)?.ViewUpdateBondGroup(Group));
        });
        mBuffTemplate.Repeat(levels, (row, level) =>
        {
            row.Show(null, LocalizedText.Get("sys.BOND_LEVEL", level.Level), string.IsNullOrEmpty(level.BuffIname) ? LocalizedText.Get("sys.TOBIRA_COMING_SOON") : level.Expr);
            row.Mark!.SetActive(level.Level <= Level);
            row.OnClick(() => Popup.Open<BondMemberWindow>(BondMemberWindow.PATH, this)?.ViewUpdateBuffTarget(Group, level));
        });
        mItemTemplate.Repeat(next?.NeedItems, (tile, need) =>
        {
            tile.ShowNeed(Master.GetItemParam(need.Iname)!, need.Num);
            tile.OnClick(() => CloserLook.AtItem(need.Iname, this));
        });
        mCompleteMessage.SetActive(next == null);
        mNeedGoldTxt.Text = next == null ? LocalizedText.Get("sys.BOND_GROUP_NEED_GOLD_NULL") : Written.Number(next.NeedGoldNum);
        mLevelUpBtn.Interactable = Group.IsCanLvUpButtonPress(0);
        mLevelUpBtnEffect.SetActive(Group.IsCanLvUpCheck(0));
        mResetBtn.GameObject.SetActive(Level > 0);
        MissionBadge.SetActive(room.HasReward);
    }

    protected override void Awake()
    {
        Popup.Bind(mLevelUpBtn, () => Popup.Open<BondItemSelectWindow>(BondItemSelectWindow.PATH, this)?.Init(room));
        Popup.Bind(MissionBtn, () => Popup.Open<BondSelectMissionWindow>(BondSelectMissionWindow.PATH, this)?.Refresh(room));
        Popup.Bind(mResetBtn, () => Popup.Open<BondResetWindow>(BondResetWindow.PATH, this)?.Refresh(Group, room.BeginAnew));
    }
}

/// <summary>Somebody of a bond. Those who are not in the crew stand in the shade.</summary>
public class BondMember : Component
{
    public GameObject Absent;

    /// <summary>All doors of this one are wide open.</summary>
    public GameObject Opener;
    public VIDA_Button? Button;

    /// <summary>Those that this one gives for the next level, against those that the player has.</summary>
    public GrowthRow? Shards;

    public void Show(UnitParam unit)
    {
        var own = GameManager.Instance.Player.FindUnitDataByUnitID(unit.iname);
        if (own != null) DataSource.Bind(GameObject, own);
        Absent.SetActive(own == null);
        Opener.SetActive(TobiraUtility.IsClearAllTobiraMaster(own));
    }
}
