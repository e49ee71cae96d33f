/*
 * Shows the units of the bond chosen in BondTop in one of two ways, depending on the pin. Both let
 * CreateList draw the playable members and shade those that fail a test: owned by the player, or
 * helped by the chosen level. The list it returns then decides the note. BondTop must have a
 * chosen bond, and for the second way a chosen level too.
 */
namespace VIDA;

/// <summary>Who belongs to a bond, or whom one of its levels helps. The others stand in the shade.</summary>
[Pin(PIN_INPUT_GROUP_MEMBER, "グループメンバー表示", PinTypes.Input)]
[Pin(PIN_INPUT_BUFF_TARGET, "効果対象表示", PinTypes.Input)]
public class BondMemberWindow : Popup
{
    public const string PATH = "UI/Bond/BondMembers";
    public const int PIN_INPUT_GROUP_MEMBER = 1, PIN_INPUT_BUFF_TARGET = 2;

    public BondMember mContentTemplate;
    public Label mPopupTitleTxt, mGroupName, mNotifyText;

    /// <summary>About the level.</summary>
    public GrowthRow mBuffArea;

    private static BondGroupParam Group => BondTop.Instance!.SelectBondGroup!;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_GROUP_MEMBER: ViewUpdateBondGroup(); break;
            case PIN_INPUT_BUFF_TARGET: ViewUpdateBuffTarget(); break;
        }
    }

    private void ViewUpdateBondGroup()
    {
        mPopupTitleTxt.Text = LocalizedText.Get("sys.BOND_APPLICABLE_MEMBER");
        mGroupName.Text = Group.GroupName;
        var members = CreateList(static unit => Player.FindUnitDataByUnitID(unit.iname) != null);
        // The note appears only if the player owns none of the listed members.
        mNotifyText.Text = members.Exists(static unit => Player.FindUnitDataByUnitID(unit.iname) != null) ? "" : LocalizedText.Get("sys.BOND_MEMBER_UNIT_NOT_HAVE");
        mNotifyText.Color = mBuffArea.ShortColor;
        mBuffArea.GameObject.SetActive(false);
    }

    private void ViewUpdateBuffTarget()
    {
        var level = BondTop.Instance!.SelectBondGroupBuffDetaill!;
        mPopupTitleTxt.Text = LocalizedText.Get("sys.BOND_APPLICABLE_ABILITY");
        mGroupName.GameObject.SetActive(false);
        var members = CreateList(IsTarget);
        string names = string.Join(LocalizedText.Get("sys.BOND_MEMBER_UNIT_LINK"), members.Where(IsTarget).Select(static unit => unit.name));
        // No target among the members gives no note; otherwise the text depends on whether all of
        // them are targets or just some.
        mNotifyText.Text = names == "" ? "" : LocalizedText.Get(members.TrueForAll(IsTarget) ? "sys.BOND_MEMBER_ABILITY_TARGET_UNIT_ALL" : "sys.BOND_MEMBER_ABILITY_TARGET_UNIT", names);
        mBuffArea.ShowLevel(level);
        // A bond without data compares as false, so the mark stays off until the level is reached.
        mBuffArea.Mark!.SetActive(Group.GetBondData?.Lv >= level.Level);

        bool IsTarget(UnitParam unit) => level.GetBuffUnitInames.Contains(unit.iname);
    }

    private List<UnitParam> CreateList(Func<UnitParam, bool> isIncluded)
    {
        List<UnitParam> members = [.. BondTop.UnitsOf(Group)];
        mContentTemplate.Repeat(members, (member, unit) =>
        {
            member.Show(unit);
            member.Absent.SetActive(!isIncluded(unit));
        });
        return members;
    }
}
