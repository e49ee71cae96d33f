using Content.Home;
using Content.Towers;

namespace Content.Quests;

/// <summary>Ways from the story's quests to those beside it.</summary>
internal static class QuestShortcuts
{
    /// <returns>The button that tells which units others take along.</returns>
    public static VIDA_Button AddTo(GameObject root, Component screen)
    {
        var line = Ui.Line(screen, 10).Named("Shortcuts").Place(Align.UpperLeft, 424, -14, 406, 48);
        line.Transform.SetParent(screen.Transform, false);
        var ways = line.GameObject.Add<StoryQuestShortcut>();
        var pins = root.PinsOf(ways);
        ways.EventQuestButton = Way("Events", 0, UnlockTargets.EventQuest);
        ways.KeyQuestButton = Way("Keys", 1, UnlockTargets.EventQuest);
        ways.TowerQuestButton = Way("Tower", 2, UnlockTargets.TowerQuest);
        ways.KeyQuestOpenEffect = Shines(ways.KeyQuestButton);

        var tower = root.Node<FlowNode_EventPageListTypeIs>(static n => n.m_TargetEventQuestListType = GlobalVars.EventQuestListType.Tower);
        pins.Link("To the list", tower);
        pins.Link("To the beginners' quests", tower);
        tower.Link("==", root.To(TowerRoom.Name));
        tower.Link("!=", root.To(EventRoom.Name));
        return Friends.Rankings.Crews(line, root, FlowNode_GUIRanking.PIN_CREATE_QUEST).Size(height: 44);

        VIDA_Button Way(string text, int pin, UnlockTargets needs)
        {
            var button = Ui.Button(line, text, ButtonKind.Plain, ButtonSize.Small).Size(height: 44);
            button.GameObject.Add<LevelLock>().Condition = needs;
            button.Heard(root.Transform, $"STORY_SHORTCUT_{pin}").Link(pins, pin);
            return button;
        }
    }

    /// <summary>A sign on the way to what is open only for a while.</summary>
    public static GameObject Shines(Component way) => Ui.Tag(way, Align.UpperRight, 10, 14, look: TagLook.Yolk, sign: Sign.Clock).Hidden().GameObject;
}
