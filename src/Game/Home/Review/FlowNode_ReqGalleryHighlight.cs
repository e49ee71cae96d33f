namespace VIDA;

/// <summary>Fetches the figures for a look back at the player's time, and leaves them with the button that asked.</summary>
[Pin(0, "Request", PinTypes.Input)]
[Pin(PIN_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_OF_PERIOD, "ハイライト期間外", PinTypes.Output)]
[Pin(PIN_PREPARING, "ハイライトデータ作成中", PinTypes.Output)]
public class FlowNode_ReqGalleryHighlight : RequestNode<FlowNode_ReqGalleryHighlight.Json_Response>
{
    public const int PIN_SUCCESS = 100, PIN_OUT_OF_PERIOD = 1000, PIN_PREPARING = 1001;
    public const string Key = "highlight";

    protected override (int Input, int Output) Way => (0, PIN_SUCCESS);

    protected override WebAPI Ask() => new ReqGeneric("gallery/highlight", ResponseCallback);

    protected override void Take(Json_Response answer)
    {
        Require(FlowNode_ButtonEvent.currentValue is SerializeValueList);
        ((SerializeValueList)FlowNode_ButtonEvent.currentValue!).SetObject(Key, answer); // an earlier answer would have the present come twice
        if (answer.highlight_status is 0 or 1) Outcome = PIN_OUT_OF_PERIOD + answer.highlight_status;
    }

    public class Json_Response
    {
        public string highlight_iname;
        public int highlight_status, is_highlight_rewarded;

        /// <summary>The present was sent just now.</summary>
        public int is_mail_reward;
        public JSON_HighlightInfo? highlight_info;
    }
}

public class JSON_HighlightInfo
{
    public JSON_HighlightPlayer? player;
    public JSON_HighlightQuest? quest;
    public JSON_HighlightGallery? gallery;
    public JSON_HighlightArena? arena;
    public JSON_HighlightTower? tower;
    public JSON_HighlightGuild? guild;
    public JSON_HighlightFriend? friend;
}

public class JSON_HighlightPlayer
{
    public string name;
    public long game_start;
}

public class JSON_HighlightQuest
{
    public int clear_count;
}

public class JSON_HighlightGallery
{
    public int unit_count, concept_card_count, artifact_count;
}

public class JSON_HighlightArena
{
    public int rank_best;
}

public class JSON_HighlightTower
{
    public int veda_clear_floor, mebius_clear_floor;
}

public class JSON_HighlightGuild
{
    [Words(OrTyped = true)] public string guild_name;
    public int join_days, level, member_count, role_id;
}

public class JSON_HighlightFriend
{
    public int count;
}
