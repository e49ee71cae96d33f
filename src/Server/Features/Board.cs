using Server.Calls;

namespace Server.Features;

/// <summary>The events on the notice board. They begin on each player's first day.</summary>
internal static class Board
{
    private const long Decade = 3650L * 86400;

    [Answers("event/board")]
    public static object List(Call call)
    {
        long began = TimeManager.FromDateTime(TimeManager.FromUnixTime(call.Player.Data.Now.newgame_at).Date);
        return new JSON_EventBoardParamResponse
        {
            event_board =
            [
                Event(1, EventBoardType.EventMilestones, "FIRST_WEEK", "ItemIcon/it_kiln_ticket"),
                Event(2, EventBoardType.CumGemsSpent, "ELBOW_GREASE", "ItemIcon/it_bread"),
                Event(3, EventBoardType.BuyUseBonus, "CB_BOUGHT", "ItemIcon/it_gem"),
            ],
        };

        JSON_EventBoardParam Event(int id, EventBoardType type, string category, string picture) =>
            new() { id = id, priority = -id, event_type = (int)type, event_category_id = category, start_date = began, end_date = began + Decade, banner1 = picture };
    }
}
