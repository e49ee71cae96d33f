using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Titles, and what a seasoned player has done.</summary>
internal static partial class Missions
{
    [Answers("award")]
    public static object OwnTitles(Call call) => new Json_ResAwardList { awards = [.. call.Player.Titles.All.Select(static title => title.Name)] };

    [Answers("award/select")]
    public static object ChooseTitle(Call call)
    {
        string title = call.Text("selected_award");
        Call.Check(title == "" || call.Player.Titles.Find(title) is not null, EErrCode.IllegalParam);
        call.Player.Data.Change().selected_award = title;
        return new Json_ResSelectAward { selected_award = title };
    }

    /// <summary>Titles and the first chapter are paid, and part of today's work is done.</summary>
    [When(Moment.Seasoned)]
    public static void Season(Call call)
    {
        foreach (var mission in Table.Value.Values)
        {
            var goal = mission.Objectives[0];
            bool isChecked = goal.type is TrophyConditionTypes.playerlv or TrophyConditionTypes.collectunits or TrophyConditionTypes.winquest;
            if (!(isChecked ? IsBorneOut(call, goal) : goal is { type: TrophyConditionTypes.logincount, ival: 1 })) continue;
            var told = new JSON_TrophyProgress { iname = mission.iname, pts = [goal.RequiredCount], ymd = call.Date.ToYMD() };
            Keep(call, mission, told);
            if (mission.DispType == TrophyDispType.Award || mission.Category == Tables.World.Master.TrophyCategory[1].iname) Pay(call, mission, told);
        }
    }
}
