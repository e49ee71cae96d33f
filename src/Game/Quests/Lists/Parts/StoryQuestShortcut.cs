using ListType = VIDA.GlobalVars.EventQuestListType;

namespace VIDA;

/// <summary>Ways from the story to the quests beside it.</summary>
[Pin(0, "Events", PinTypes.Input, 0)]
[Pin(1, "Keys", PinTypes.Input, 1)]
[Pin(2, "Towers", PinTypes.Input, 2)]
[Pin(100, "To the list", PinTypes.Output, 100)]
[Pin(101, "To the beginners' quests", PinTypes.Output, 101)]
public class StoryQuestShortcut : Screen
{
    public Button? EventQuestButton, KeyQuestButton, TowerQuestButton;

    /// <summary>Shines while a key is turned.</summary>
    public GameObject? KeyQuestOpenEffect;

    public static bool IsOpendTower() => EventQuestList.IsTowerOpened();

    public static bool IsBeginnerQuestIncomplete() => EventQuestList.IsBeginnerQuestIncomplete();

    public override void Activated(int pinID)
    {
        ListType? list = pinID switch { 0 => ListType.EventQuest, 1 => ListType.KeyQuest, 2 => ListType.Tower, _ => null };
        if (list is { } page)
        {
            QuestParam.GotoEventListChapter();
            GlobalVars.ReqEventPageListType = page;
        }
        Fire(IsBeginnerQuestIncomplete() ? 101 : 100);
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
