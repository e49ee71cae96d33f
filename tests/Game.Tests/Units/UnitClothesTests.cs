/*
 * Checks that clothes unlock through the item named by the artifact's kakera, and can then be
 * chosen for the unit.
 */
namespace VIDA.Tests.Units;

public class UnitClothesTests : UnitTest
{
    [Fact]
    public void Clothes_can_be_worn_as_soon_as_the_player_has_got_them()
    {
        Json.Unit[0].skins = ["AF_WINTER"];
        Json.Artifact = [new JSON_ArtifactParam { iname = "AF_WINTER", kakera = "IT_WINTER" }];
        Json.Item = [.. Json.Item, new JSON_ItemParam { iname = "IT_WINTER", name = "Winter clothes", cap = 1, type = (int)EItemType.UnitSkin }];
        LoadMaster();
        Player.Deserialize([Record()]);
        var rovan = Player.FindUnitDataByUniqueID(7)!;
        Assert.False(rovan.IsSkinUnlocked());

        // The item arrives after the unit was read, and the same rovan object has to notice it
        // without being read again.
        Player.Deserialize(new Json_Item[] { new() { iid = 1, iname = "IT_WINTER", num = 1 } });
        rovan.SetJobSkinAll("AF_WINTER");

        Assert.Equal("AF_WINTER", rovan.GetSelectedSkin()?.iname);
    }
}
