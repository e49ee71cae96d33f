namespace VIDA.Tests;

/// <summary>The server reads these texts letter by letter.</summary>
public class BattleRequestTests : GameTest
{
    [Fact]
    public void A_story_without_a_battle_ends_with_empty_lists()
    {
        var request = new ReqBtlComEnd(7, 0, BtlResultTypes.Win, null, null, null, null, null, null, null, null!, BtlEndTypes.com);

        Assert.Equal("btl/com/end", request.name);
        Assert.Equal("""
            {"btlid":7,"btlendparam":{"time":0,"turn":"0","result":"win","beats":[],"steals":{"items":[],"golds":[]},"missions":[],"missions_log":[],"inputs":[],"auto_status":"none"}}
            """, Param(request));
    }

    [Fact]
    public void A_battle_given_up_tells_only_that()
    {
        var request = new ReqBtlComEnd(7, 0, BtlResultTypes.Cancel, null, null, null, null, null, null, null, null!, BtlEndTypes.com, is_rehash: true);
        Assert.Equal("""{"btlid":7,"btlendparam":{"time":0,"turn":"0","result":"cancel","is_rehash":1,"auto_status":"none"}}""", Param(request));
    }

    [Fact]
    public void A_victory_tells_what_was_beaten_used_and_how()
    {
        var record = new BattleCore.Record { mIsUseAutoPlayMode = true };
        var request = new ReqBtlComEnd(
            7, 0, BtlResultTypes.Win, [1, 0], [0, 0], [0, 0], [1, 0, 1], [1, 1, 1], ["F1", null, "F2"], new() { ["IT_BREAD"] = 2 }, null!, BtlEndTypes.multi,
            "\"trophyprogs\":[]", "", 3, null, false, false, record, 90);
        GlobalVars.SelectedMultiPlayRoomName = "a \"room\"";

        Assert.Contains("""
            "beats":[1,0],"steals":{"items":[0,0],"golds":[0,0]},"missions":[1,0,1],"missions_log":[1,1,1],"inputs":[{"use":"IT_BREAD","n":2}]
            """, Param(request));
        Assert.EndsWith(
            """ "is_skip":0,"auto_status":"on","time_per_lap":90},"fuids":["F1", "F2"],"trophyprogs":[],"support_elem":"3"}""".Trim(), Param(request));
    }

    [Fact]
    public void A_start_names_party_and_friend_and_a_room_only_with_others()
    {
        var alone = new ReqBtlComReq("QE_1", null, null, null!, false, -1, false, 1.5f, 0, -1, 0, null, false);
        Assert.StartsWith("{\"iname\":\"QE_1\",\"req_at\":", Param(alone));
        Assert.EndsWith("\"btlparam\":{\"help\":{\"fuid\":\"\"}},\"location\":{\"lat\":1.5,\"lng\":0}}", Param(alone));

        GlobalVars.SelectedMultiPlayRoomName = "r1";
        var together = new ReqBtlComReq("QE_1", "F1", null, null!, true, 2, true, 0, 0, 4, 1, new RankingQuestParam(), false);
        Assert.Equal("btl/multi/req", together.name);
        Assert.Equal("""
            {"iname":"QE_1","partyid":2,"token":"r1","host":"1","plid":"4","seat":"1","btlparam":{"help":{"fuid":"F1"}},"location":{"lat":0,"lng":0}}
            """, Param(together));
    }

    private static string Param(WebAPI request)
    {
        string body = request.body!;
        int start = body.IndexOf("\"param\":", StringComparison.Ordinal) + "\"param\":".Length;
        return body[start..^1];
    }
}
