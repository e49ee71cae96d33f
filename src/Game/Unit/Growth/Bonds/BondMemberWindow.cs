/*
 * Fills one popup in either of two ways: a group's members with the units the player lacks shaded,
 * or the same members with those outside a level's buff shaded. Both entry points turn the group's
 * unit inames into master records and hand CreateList a test that decides who stays lit. Neither
 * view turns back on what the other hides, so one opened window serves one view.
 */
namespace VIDA;

/// <summary>Who belongs to a bond, or whom one of its levels helps. The others stand in the shade.</summary>
public class BondMemberWindow : Popup
{
    public const string PATH = "UI/Bond/BondMembers";

    public BondMember mContentTemplate;
    public Label mPopupTitleTxt, mGroupName, mNotifyText;

    /// <summary>About the level.</summary>
    public GrowthRow mBuffArea;

    public void ViewUpdateBondGroup(BondGroupParam group)
    {
        mPopupTitleTxt.Text = LocalizedText.Get("sys.BOND_APPLICABLE_MEMBER");
        mGroupName.Text = group.GroupName;
        var members = MembersOf(group);
        CreateList(members, static unit => Player.FindUnitDataByUnitID(unit.iname) != null);
        mNotifyText.Text = members.Exists(static unit => Player.FindUnitDataByUnitID(unit.iname) != null) ? "" : LocalizedText.Get("sys.BOND_MEMBER_UNIT_NOT_HAVE");
        mBuffArea.GameObject.SetActive(false);
    }

    public void ViewUpdateBuffTarget(BondGroupParam group, BondGroupBuffDetaillParam level)
    {
        mPopupTitleTxt.Text = LocalizedText.Get("sys.BOND_APPLICABLE_ABILITY");
        mGroupName.GameObject.SetActive(false);
        var members = MembersOf(group);
        CreateList(members, IsTarget);
        string names = string.Join(LocalizedText.Get("sys.BOND_MEMBER_UNIT_LINK"), members.Where(IsTarget).Select(static unit => unit.name));
        // With three members, three targets take the ALL wording and two take the other; with no
        // target the text stays empty.
        mNotifyText.Text = names == "" ? "" : names + LocalizedText.Get(members.TrueForAll(IsTarget) ? "sys.BOND_MEMBER_ABILITY_TARGET_UNIT_ALL" : "sys.BOND_MEMBER_ABILITY_TARGET_UNIT");
        mBuffArea.Show(null, LocalizedText.Get("sys.BOND_LEVEL", level.Level), level.Expr);
        // Without bond data the left side is null and the comparison is false, so the mark stays
        // off.
        mBuffArea.Mark!.SetActive(group.GetBondData?.Lv >= level.Level);

        bool IsTarget(UnitParam unit) => level.GetBuffUnitInames.Contains(unit.iname);
    }

    private static List<UnitParam> MembersOf(BondGroupParam group) => [.. BondTop.MembersOf(group).Select(Master.GetUnitParam)];

    private void CreateList(List<UnitParam> members, Func<UnitParam, bool> isIncluded) => mContentTemplate.Repeat(members, (member, unit) =>
    {
        member.Show(unit);
        member.Absent.SetActive(!isIncluded(unit));
    });
}
