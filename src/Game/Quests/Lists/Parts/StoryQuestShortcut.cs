using ListType = VIDA.GlobalVars.EventQuestListType;

namespace VIDA;

/// <summary>Ways from the story to the quests beside it.</summary>
[Pin(PIN_IN_EVENTS, "Events", PinTypes.Input, 0)]
[Pin(PIN_IN_KEYS, "Keys", PinTypes.Input, 1)]
[Pin(PIN_IN_TOWERS, "Towers", PinTypes.Input, 2)]
[Pin(PIN_OUT_LIST, "To the list", PinTypes.Output, 100)]
[Pin(PIN_OUT_BEGINNERS, "To the beginners' quests", PinTypes.Output, 101)]
public class StoryQuestShortcut : Screen
{
    public const int PIN_IN_EVENTS = 0, PIN_IN_KEYS = 1, PIN_IN_TOWERS = 2, PIN_OUT_LIST = 100, PIN_OUT_BEGINNERS = 101;

    public Button? EventQuestButton, KeyQuestButton, TowerQuestButton;

    /// <summary>Shines while a key is turned.</summary>
    public GameObject? KeyQuestOpenEffect;

    public static bool IsOpendTower() => EventQuestList.IsTowerOpened();

    public static bool IsBeginnerQuestIncomplete() => EventQuestList.IsBeginnerQuestIncomplete();

    public override void Activated(int pinID)
    {
        ListType? list = pinID switch { PIN_IN_EVENTS => ListType.EventQuest, PIN_IN_KEYS => ListType.KeyQuest, PIN_IN_TOWERS => ListType.Tower, _ => null };
        if (list is { } page)
        {
            QuestParam.GotoEventListChapter();
            GlobalVars.ReqEventPageListType = page;
        }
        Fire(IsBeginnerQuestIncomplete() ? PIN_OUT_BEGINNERS : PIN_OUT_LIST);
    }

    protected override void Start()
    {
        long now = Network.GetServerTime();
        var locked = Hub.mAreas.FindAll(static chapter => chapter.IsKeyQuest());
        bool open = locked.Exists(chapter => chapter.IsDateUnlock(now));
        GameUtility.SetGameObjectActive(KeyQuestOpenEffect, locked.Exists(chapter => chapter.IsKeyUnlock(now)));
        GameUtility.SetGameObjectActive(KeyQuestButton, open);
        GameUtility.SetButtonIntaractable(KeyQuestButton, open);
        if (!TowerQuestButton) return;
        if (TowerQuestButton!.Get<LevelLock>() is { } gate)
        {
            gate.UpdateLockState();
            if (!TowerQuestButton!.Interactable) return;
        }
        GameUtility.SetButtonIntaractable(TowerQuestButton, IsOpendTower());
    }
}
