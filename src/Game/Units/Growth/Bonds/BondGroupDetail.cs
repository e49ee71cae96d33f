/*
 * Shows the bond chosen in BondTop and is driven by pins. Init takes the group from BondTop and
 * draws it, refresh draws it again, and the level-up pin opens the banner for a level that has
 * already been reached. Clicks write the choice back to BondTop before an output pin fires, so
 * that whatever follows the pin can read it there. The level comes from the group's cached bond
 * data, which changes only after the group's Refresh.
 */
namespace VIDA;

/// <summary>The chosen bond: who belongs to it, what its levels give, and the next step.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_INPUT_REFRESH, "表示更新", PinTypes.Input)]
[Pin(PIN_INPUT_LEVEL_UP_START, "レベルアップ演出開始", PinTypes.Input)]
[Pin(PIN_OUTPUT_APPLICABLE_MEMBER, "適用メンバー表示", PinTypes.Output)]
[Pin(PIN_OUTPUT_CYCLE_GROUP, "絆グループ切替", PinTypes.Output)]
public class BondGroupDetail : Screen
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_REFRESH = 2, PIN_INPUT_LEVEL_UP_START = 11;
    public const int PIN_OUTPUT_APPLICABLE_MEMBER = 102, PIN_OUTPUT_CYCLE_GROUP = 103;
    public const string RaisedPath = "UI/Bond/BondRaised";

    public RawImage mGroupImg;
    public Label mGroupBonusTxt, Closed, mNeedGoldTxt;
    public BondMember MemberTemplate;
    public GrowthRow mBuffTemplate;

    /// <summary>What the next level takes besides gold and everybody's shards.</summary>
    public GrowthRow mItemTemplate;
    public GameObject MissionBadge, mLevelUpBtnEffect;

    /// <summary>Stands in the price's place once there is no level left.</summary>
    public GameObject mCompleteMessage;
    public VIDA_Button mLevelUpBtn, mResetBtn, mLCycleGroupBtn, mRCycleGroupBtn;

    private BondGroupParam mBondGroupParam;

    private static BondTop Room => BondTop.Instance!;
    /// <summary>
    /// No bond data counts as level 0, so level 1 is next.
    /// </summary>
    private int Level => mBondGroupParam.GetBondData?.Lv ?? 0;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_INIT: Initialized(); break;
            case PIN_INPUT_REFRESH: CreateContent(); break;
            case PIN_INPUT_LEVEL_UP_START: SetLevelUpAnim(); break;
        }
    }

    protected override void Awake()
    {
        Popup.Bind(mLCycleGroupBtn, () => OnClickCycleGroup(false));
        Popup.Bind(mRCycleGroupBtn, () => OnClickCycleGroup(true));
    }

    private void Initialized()
    {
        mBondGroupParam = Room.SelectBondGroup!;
        // Remembers the group outside the screen.
        GlobalVars.LastSelectBondGroupIname = mBondGroupParam.Iname;
        mGroupImg.Texture = AssetManager.Load<Texture2D>(AssetPath.BondGroupGB(mBondGroupParam.BgImg));
        CreateContent();
    }

    private void OnClickApplicableMember(BondGroupBuffDetaillParam level)
    {
        // Set before the pin fires, as the pin itself carries no level.
        Room.SelectBondGroupBuffDetaill = level;
        Fire(PIN_OUTPUT_APPLICABLE_MEMBER);
    }

    /// <summary>Leafs through the groups that can grow.</summary>
    private void OnClickCycleGroup(bool isForward)
    {
        int count = Room.OpenGroupParamList.Count, index = Room.GroupIndex + (isForward ? 1 : -1);
        if (count == 0) return;
        // Wraps at both ends: with 3 groups, going back from 0 gives -1 and so 2, and going
        // forward from 2 gives 3 % 3 = 0.
        Room.GroupIndex = index < 0 ? count - 1 : index % count;
        Fire(PIN_OUTPUT_CYCLE_GROUP);
    }

    private void CreateContent()
    {
        var levels = mBondGroupParam.GetGroupBuffParam?.Buffs ?? [];
        // A level without a buff does not count as next, so the bond is shown as complete when
        // only such levels remain. Unlike the group's NextLevel this ignores whether the bond is
        // open, so a shut one still shows its price.
        var next = levels.FindLast(level => level.Level == Level + 1 && !string.IsNullOrEmpty(level.BuffIname));
        mGroupBonusTxt.Text = mBondGroupParam.Name;
        Closed.Text = mBondGroupParam.IsOpen ? "" : LocalizedText.Get("sys.BOND_CLOSED");
        MemberTemplate.Repeat(BondTop.UnitsOf(mBondGroupParam), (member, unit) =>
        {
            member.Show(unit);
            // Zero when there is no next level or this unit gives nothing for it; the shard tile
            // is then hidden.
            int shards = next?.GetBondPieceParam?.Materials.Find(need => need.UnitIname == unit.iname)?.Num ?? 0;
            member.Shards.OrNull()?.GameObject.SetActive(shards > 0);
            if (shards > 0) member.Shards!.ShowNeed(Master.GetItemParam(unit.piece)!, shards);
            member.Shards.OrNull()?.OnClick(() => Room.OnClickMaterial(unit.piece));
            Popup.Bind(member.Button, () => Room.OnClickTargetMember(mBondGroupParam));
        });
        mBuffTemplate.Repeat(levels, (row, level) =>
        {
            // Levels without a buff are listed as coming soon, with no mark and no click.
            bool hasBuff = !string.IsNullOrEmpty(level.BuffIname);
            row.ShowLevel(level);
            if (!hasBuff) row.Detail!.Text = LocalizedText.Get("sys.TOBIRA_COMING_SOON");
            row.Mark!.SetActive(hasBuff && level.Level <= Level);
            if (hasBuff) row.OnClick(() => OnClickApplicableMember(level));
        });
        mItemTemplate.Repeat(next?.NeedItems, (tile, need) =>
        {
            tile.ShowNeed(Master.GetItemParam(need.Iname)!, need.Num);
            tile.OnClick(() => Room.OnClickMaterial(need.Iname));
        });
        mCompleteMessage.SetActive(next == null);
        mNeedGoldTxt.Text = next == null ? LocalizedText.Get("sys.BOND_GROUP_NEED_GOLD_NULL") : Written.Number(next.NeedGoldNum);
        // Without a next level the comparison with null is false, which leaves the normal colour.
        mNeedGoldTxt.Color = Player.Gold < next?.NeedGoldNum ? mItemTemplate.ShortColor : mItemTemplate.EnoughColor;
        // The button needs only an open bond with a next level; the effect below also needs gold,
        // items and pieces. A player who is short can thus still press it.
        mLevelUpBtn.Interactable = mBondGroupParam.IsCanLvUpButtonPress(0);
        mLevelUpBtnEffect.SetActive(mBondGroupParam.IsCanLvUpCheck(0));
        mResetBtn.GameObject.SetActive(Level > 0);
        MissionBadge.SetActive(Room.HasReward);
        SetCycleGroupBtnIntaractable();
    }

    /// <summary>
    /// With fewer than two groups there is nothing to leaf to.
    /// </summary>
    private void SetCycleGroupBtnIntaractable() => mLCycleGroupBtn.Interactable = mRCycleGroupBtn.Interactable = Room.OpenGroupParamList.Count > 1;

    /// <summary>Celebrates the level that was just reached, with one of the friends.</summary>
    private void SetLevelUpAnim()
    {
        // Level is already the new one here, so the record at Level is the one just learned, and
        // the banner counts from Level - 1. Without a buff no banner is opened.
        if (mBondGroupParam.GetGroupBuffParam?.Buffs.Find(level => level.Level == Level) is not { BuffIname.Length: > 0 } learned) return;
        if (Popup.Open<BondRaised>(RaisedPath, this) is not { } banner) return;
        // Only friends whom the player owns can stand here. The level picks one in turn: at level
        // 4 with 3 friends it is 4 % 3 = 1, the second.
        if (BondTop.MembersOf(mBondGroupParam).Select(Player.FindUnitDataByUnitID).OfType<UnitData>().ToArray() is { Length: > 0 } friends)
            banner.Stands(friends[Level % friends.Length]);
        // no
        banner.Show($"{Level - 1}", $"{Level}");
        banner.Learned.ShowLevel(learned);
    }
}

/// <summary>Celebrates friends who have grown closer, with what that has taught them.</summary>
public class BondRaised : GrowthBanner
{
    public GrowthRow Learned;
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
        // Null when the player does not own the unit; then nothing is bound and the shade is
        // shown.
        var own = GameManager.Instance.Player.FindUnitDataByUnitID(unit.iname);
        if (own != null) DataSource.Bind(GameObject, own);
        Absent.SetActive(own == null);
        Opener.SetActive(TobiraUtility.IsClearAllTobiraMaster(own));
    }
}
