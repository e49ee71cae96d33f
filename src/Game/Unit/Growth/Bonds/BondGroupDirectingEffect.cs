namespace VIDA;

/// <summary>Introduces friends whose bond has opened since the player was last here.</summary>
public class BondGroupDirectingEffect : GrowthShow
{
    public const string PATH = "UI/Bond/BondOpened";

    public Label Name;
    public UnitTile MemberTemplate;

    public void Initialized(BondGroupParam group)
    {
        string[] friends = [.. BondTop.MembersOf(group)];
        Name.Text = group.Name;
        MemberTemplate.Repeat(friends.Select(Master.GetUnitParam));
        if (friends.Select(Player.FindUnitDataByUnitID).OfType<UnitData>().MaxBy(TobiraUtility.IsClearAllTobiraMaster) is { } opener) Stands(opener);
    }
}
