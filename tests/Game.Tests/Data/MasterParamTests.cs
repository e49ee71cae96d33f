/*
 * Checks how MasterParam is filled, searched and protected from bad data. Most tests change Json
 * and load it through LoadMaster; those on failure hand text or bytes to the reload methods, which
 * return the error in their result where LoadMaster throws. A store that is loaded ignores a
 * further load, so a test that needs new tables sets up a new MasterParam.
 */
namespace VIDA.Tests.Data;

public class MasterParamTests : DataTest
{
    [Fact]
    public void Each_look_up_misses_in_its_own_way()
    {
        Json.Item = [new JSON_ItemParam { iname = "IT_SOUP", name = "Soup" }];
        LoadMaster();

        Assert.Equal("Soup", Master.GetItemParam("IT_SOUP")!.name);
        // Silent on request; the same miss below logs an error as well, and for units a miss
        // throws.
        Assert.Null(Master.GetItemParam("IT_TEA", showLogError: false));
        Assert.Empty(Errors);

        Assert.Null(Master.GetItemParam("IT_TEA"));
        Assert.Contains(Errors, static line => line.Contains("Unknown ItemParam"));
        Assert.Throws<KeyNotFoundException<UnitParam>>(() => Master.GetUnitParam("UN_V2_NOBODY"));
    }

    [Fact]
    public void A_loaded_store_keeps_what_it_has()
    {
        Json.Item = [new JSON_ItemParam { iname = "IT_SOUP", name = "Soup" }];
        LoadMaster();
        Json.Item = [new JSON_ItemParam { iname = "IT_SOUP", name = "Stew" }];
        // The store is loaded already, so Stew is not taken over.
        LoadMaster();

        Assert.True(Master.Loaded);
        Assert.Equal("Soup", Master.GetItemParam("IT_SOUP")!.name);
    }

    [Fact]
    public void Jobs_at_home_on_a_ground_come_from_the_store_that_was_loaded_last()
    {
        // Both jobs have the ability that leads to SK_ECHO, but only JB_BELL has is_me_rr set, so
        // the list holds one job.
        Json.Job = [new JSON_JobParam { iname = "JB_BELL", me_abl = "AB_HOME", is_me_rr = 1 }, new JSON_JobParam { iname = "JB_GLASS", me_abl = "AB_HOME" }];
        Json.Ability = [new JSON_AbilityParam { iname = "AB_HOME", skl1 = "SK_ECHO" }];
        // The lists are static. In the second round they must hold the new store's job and not the
        // one left from the first.
        for (int load = 0; load < 2; load++)
        {
            GameManager.Instance.MasterParam = new MasterParam();
            LoadMaster();
            Master.MakeMapEffectHaveJobLists();

            Assert.Same(Master.GetJobParam("JB_BELL"), Assert.Single(MapEffectParam.GetHaveJobLists("SK_ECHO")));
        }
    }

    [Fact]
    public void A_fault_is_found_by_table_and_entry()
    {
        // 11 is accepted as an element and 12 is not. Entries are counted from 0, so the second
        // one is entry 1.
        Json.Buff = [new JSON_BuffEffectParam { iname = "BF_GOOD", elem = 11 }, new JSON_BuffEffectParam { iname = "BF_BAD", elem = 12 }];

        var fault = Assert.Throws<InvalidDataException>(LoadMaster);

        Assert.Contains("table Buff, entry 1", fault.Message);
        Assert.False(Master.Loaded);
    }

    [Fact]
    public void A_failed_load_leaves_the_store_as_it_was()
    {
        var hub = GameManager.Instance;
        Json.Item = [new JSON_ItemParam { iname = "IT_SOUP", name = "Soup" }];
        Json.Buff = [new JSON_BuffEffectParam { iname = "BF_BAD", elem = 12 }];
        Assert.NotNull(hub.ReloadMasterData(Engine.RecordJson.Write(Json), "{}", null).Exception);
        // The item itself was sound, but it must not stay behind when another table fails.
        Assert.Null(Master.GetItemParam("IT_SOUP", showLogError: false));

        Json.Buff = [];
        hub.ReloadMasterData(Engine.RecordJson.Write(Json), "{}", null);
        // Text that can't be parsed must leave the loaded soup in place.
        Assert.NotNull(hub.ReloadMasterData("{ broken", "{}", null).Exception);
        Assert.Equal("Soup", Assert.Single(Master.Items!).name);
    }

    /// <summary>
    /// The totals are 10, 30 and 70, and reaching one exactly gives the level: 69 is still 3, 70 is
    /// 4. The cap wins over experience, so 70 with a cap of 2 gives 2.
    /// </summary>
    [Theory]
    [InlineData(0, 4, 1)]
    [InlineData(9, 4, 1)]
    [InlineData(10, 4, 2)]
    [InlineData(69, 4, 3)]
    [InlineData(70, 4, 4)]
    [InlineData(70, 2, 2)]
    [InlineData(9999, 4, 4)]
    public void Experience_makes_a_level_up_to_the_cap(int experience, int cap, int level)
    {
        LoadMaster();

        Assert.Equal(level, Master.CalcUnitLevel(experience, cap));
    }

    [Fact]
    public void A_broken_file_is_told_apart_from_a_missing_one()
    {
        var hub = GameManager.Instance;
        hub.InitAlterHash("announced", "");
        // One byte that can't be read as master data. The log data gives its length, and its hash
        // doesn't match the announced one.
        var broken = Load([0xC1]);
        var missing = Load(null);

        Assert.Equal(GameManager.ELoadMasterDataResult.ERROR_MASTER_PARAM_DESERIALIZE, broken.Result);
        Assert.Contains("\"HashMatch\":\"false\",\"DataLength\":\"1\"", broken.LogData!.GetSendMessage());
        Assert.Equal("194ab396eb68ebd68d476285b476abda", hub.AlterCheckHash);
        Assert.Equal(GameManager.ELoadMasterDataResult.ERROR_OTHER, missing.Result);

        // The result starts as SUCCESS, so an error seen afterwards comes from the reload itself.
        GameManager.LoadMasterDataResult Load(byte[]? master) => hub.ReloadMasterDataWithLanguage("english", new GameManager.MasterDataInBinary
        {
            MasterBytes = master, LoadResult = { Result = GameManager.ELoadMasterDataResult.SUCCESS },
        });
    }
}
