namespace VIDA;

[Pin(PIN_OUTPUT_GO, "GO", PinTypes.Output, 1)]
[Pin(PIN_OUTPUT_BACK, "Back", PinTypes.Output, 3)]
[Pin(PIN_OUTPUT_OPEN, "Open", PinTypes.Output, 4)]
[Pin(PIN_OUTPUT_LOCK, "Lock", PinTypes.Output, 5)]
[Pin(PIN_OUTPUT_UNLOCK, "Unlock", PinTypes.Output, 6)]
[Pin(PIN_OUTPUT_AP_HEAL, "Heal stamina", PinTypes.Output, 7)]
[Pin(PIN_OUTPUT_MULTI_GO, "GO together", PinTypes.Output, 8)]
[Pin(PIN_OUTPUT_UNIT_SELSTART, "Unit choice starts", PinTypes.Output, 10)]
[Pin(PIN_OUTPUT_UNIT_SELEND, "Unit choice ends", PinTypes.Output, 11)]
[Pin(PIN_OUTPUT_ITEM_SELSTART, "Item choice starts", PinTypes.Output, 20)]
[Pin(PIN_OUTPUT_ITEM_SELEND, "Item choice ends", PinTypes.Output, 21)]
[Pin(PIN_INPUT_TEAM_NAME, "Team named", PinTypes.Input, 40)]
[Pin(PIN_INPUT_RECOMMEND_TEAM, "Recommend a team", PinTypes.Input, 41)]
[Pin(PIN_INPUT_QUEST_REFRESH, "Quest changed", PinTypes.Input, 50)]
[Pin(PIN_INPUT_UNIT_SELECT, "Unit chosen", PinTypes.Input, 100)]
[Pin(PIN_INPUT_SUPPORT_SELECT, "Support chosen", PinTypes.Input, 101)]
[Pin(PIN_INPUT_UNIT_RELEASE, "Unit removed", PinTypes.Input, 110)]
[Pin(PIN_INPUT_SUPPORT_RELEASE, "Support removed", PinTypes.Input, 111)]
[Pin(PIN_INPUT_UNITLIST_OPEN, "Unit list open", PinTypes.Input, 119)]
[Pin(PIN_INPUT_UNITLIST_CLOSE, "Unit list closes", PinTypes.Input, 120)]
[Pin(PIN_INPUT_FORCE_REFRESH, "Refresh all", PinTypes.Input, 130)]
[Pin(PIN_INPUT_FORCE_REFRESH_NOTEAM, "Refresh but the teams", PinTypes.Input, 140)]
[Pin(PIN_INPUT_CONCEPTCARD_REFRESH, "Refresh cards", PinTypes.Input, 150)]
[Pin(PIN_INPUT_CARDS_KNOWN, "Cards are known", PinTypes.Input, 160)]
[Pin(PIN_OUTPUT_SUPPORT_FRIEND, "Support is a friend", PinTypes.Output, 200)]
[Pin(PIN_OUTPUT_SUPPORT_OTHER, "Support is a stranger", PinTypes.Output, 210)]
[Pin(PIN_OUTPUT_SUPPORT_RELEASE, "No support", PinTypes.Output, 220)]
[Pin(PIN_OUTPUT_RENAME, "Rename", PinTypes.Output, 250)]
[Pin(PIN_INPUT_PARTY_REFRESH_START, "Save", PinTypes.Input, 300)]
[Pin(PIN_OUTPUT_PARTY_REFRESH_END, "Saved", PinTypes.Output, 310)]
[Pin(PIN_OUTPUT_STORYEX_RESET, "Reset challenges", PinTypes.Output, 319)]
[Pin(PIN_OUTPUT_STORYEX_TOTAL_RESET, "Reset extra challenges", PinTypes.Output, 320)]
[Pin(PIN_INPUT_CHALLENGE_RESET, "Challenges reset", PinTypes.Input, 330)]
[Pin(PIN_OUTPUT_START_REQ_POINT_QUEST, "Ask for points", PinTypes.Output, 340)]
[Pin(PIN_INPUT_END_REQ_POINT_QUEST, "Points are there", PinTypes.Input, 341)]
[Pin(PIN_OUTPUT_MISSIONS, "To the missions", PinTypes.Output, 350)]
public partial class PartyWindow2
{
    public const int PIN_OUTPUT_GO = 1;
    public const int PIN_OUTPUT_BACK = 3;
    public const int PIN_OUTPUT_OPEN = 4;
    public const int PIN_OUTPUT_LOCK = 5;
    public const int PIN_OUTPUT_UNLOCK = 6;
    public const int PIN_OUTPUT_AP_HEAL = 7;
    public const int PIN_OUTPUT_MULTI_GO = 8;
    public const int PIN_OUTPUT_UNIT_SELSTART = 10;
    public const int PIN_OUTPUT_UNIT_SELEND = 11;
    public const int PIN_OUTPUT_ITEM_SELSTART = 20;
    public const int PIN_OUTPUT_ITEM_SELEND = 21;
    public const int PIN_INPUT_TEAM_NAME = 40;
    public const int PIN_INPUT_RECOMMEND_TEAM = 41;
    public const int PIN_INPUT_QUEST_REFRESH = 50;
    public const int PIN_INPUT_UNIT_SELECT = 100;
    public const int PIN_INPUT_SUPPORT_SELECT = 101;
    public const int PIN_INPUT_UNIT_RELEASE = 110;
    public const int PIN_INPUT_SUPPORT_RELEASE = 111;
    public const int PIN_INPUT_UNITLIST_OPEN = 119;
    public const int PIN_INPUT_UNITLIST_CLOSE = 120;
    public const int PIN_INPUT_FORCE_REFRESH = 130;
    public const int PIN_INPUT_FORCE_REFRESH_NOTEAM = 140;
    public const int PIN_INPUT_CONCEPTCARD_REFRESH = 150;
    public const int PIN_INPUT_CARDS_KNOWN = 160;
    public const int PIN_OUTPUT_SUPPORT_FRIEND = 200;
    public const int PIN_OUTPUT_SUPPORT_OTHER = 210;
    public const int PIN_OUTPUT_SUPPORT_RELEASE = 220;
    public const int PIN_OUTPUT_RENAME = 250;
    public const int PIN_INPUT_PARTY_REFRESH_START = 300;
    public const int PIN_OUTPUT_PARTY_REFRESH_END = 310;
    public const int PIN_OUTPUT_STORYEX_RESET = 319;
    public const int PIN_OUTPUT_STORYEX_TOTAL_RESET = 320;
    public const int PIN_INPUT_CHALLENGE_RESET = 330;
    public const int PIN_OUTPUT_START_REQ_POINT_QUEST = 340;
    public const int PIN_INPUT_END_REQ_POINT_QUEST = 341;
    public const int PIN_OUTPUT_MISSIONS = 350;
    public const int PIN_INPUT_VERSUS_EDIT_PLACE_START = 10010;
    public const int PIN_OUTPUT_VERSUS_EDIT_PLACE_END = 10100;
    public const int PIN_OUTPUT_VERSUS_EDIT_PLACE_FAILED = 10200;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_TEAM_NAME: TakeTeamName(); break;
            case PIN_INPUT_RECOMMEND_TEAM: StartTask(TakeRecommendation()); break;
            case PIN_INPUT_QUEST_REFRESH: RefreshQuest(); break;
            case PIN_INPUT_FORCE_REFRESH: Refresh(false); break;
            case PIN_INPUT_FORCE_REFRESH_NOTEAM: Refresh(true); break;
            case PIN_INPUT_CONCEPTCARD_REFRESH: ForceRefreshCardData(); break;
            case PIN_INPUT_CARDS_KNOWN: ShowCardPlaces(); break;
            case PIN_INPUT_PARTY_REFRESH_START: ForceSavePartyData(); break;
            case PIN_INPUT_CHALLENGE_RESET: Refresh_ResetChallengeCount(); break;
            default: UnitList_Activated(pinID); break;
        }
    }
}
