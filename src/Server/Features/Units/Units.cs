using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Growing the crew. Whatever a request says of costs and conditions is worked out anew here.</summary>
internal static partial class Units
{
    private static JSON_MasterParam Master => Tables.World.Master;
    private static JSON_FixParam Rules => Master.Fix[0];

    [Answers("unit/exp/add")]
    public static object AddExperience(Call call)
    {
        var unit = Call.Need(call.Player.Units.Change(call.Number("iid")), EErrCode.IllegalParam);
        int before = unit.exp;
        foreach (var (item, num) in Materials(call, EErrCode.ExpMaterialShort))
        {
            Call.Check(item.type == (int)EItemType.ExpUpUnit, EErrCode.ExpMaterialShort);
            call.SpendItem(item.iname, num, EErrCode.ExpMaterialShort);
            call.GainExp(unit, Times(item.val, num));
        }
        Call.Check(unit.exp > before, EErrCode.IllegalParam); // items are never taken for nothing
        return Answer(call);
    }

    [Answers("unit/favorite")]
    public static object MarkFavourites(Call call)
    {
        var request = call.Read<Favourites>();
        foreach (long id in request.favids ?? []) Call.Need(call.Player.Units.Change(id), EErrCode.IllegalParam).fav = 1;
        foreach (long id in request.unfavids ?? []) Call.Need(call.Player.Units.Change(id), EErrCode.IllegalParam).fav = 0;
        return Answer(call);
    }

    /// <summary>The screens read the player's record from every answer, changed or not.</summary>
    public static Json_PlayerDataAll Answer(Call call) => new() { player = call.Player.Data.Now };

    public static IEnumerable<(JSON_ItemParam Item, int Num)> Materials(Call call, EErrCode unknown) =>
        from material in Call.Need(call.Read<MaterialList>().mats, EErrCode.IllegalParam)
        where material is not { num: 0 }
        select (Call.Need(Tables.World.Find<JSON_ItemParam>(material?.iname), unknown), material!.num);

    private static JSON_UnitParam About(Json_Unit unit) => Call.Need(Tables.World.Find<JSON_UnitParam>(unit.iname), EErrCode.IllegalParam);

    public static (Json_Unit Unit, Json_Job Job) JobById(Call call, long id, EErrCode missing)
    {
        var owner = Call.Need(call.Player.Units.All.FirstOrDefault(unit => unit.jobs.Any(job => job.iid == id)), missing);
        return (call.Player.Units.Change(owner.iid)!, owner.jobs.First(job => job.iid == id));
    }

    private static void CheckLevel(Call call, UnlockTargets feature, EErrCode tooLow) =>
        Call.Check(Rivals.HasUnlocked(call.Player, feature), tooLow);

    private static int Times(int a, int b) => (int)Math.Min((long)a * b, int.MaxValue);

    private sealed record Favourites(long[]? favids, long[]? unfavids);

    private sealed record MaterialList(Material?[]? mats);

    private sealed record Material(string? iname, int num);
}
