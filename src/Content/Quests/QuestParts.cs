using static Content.Kit.GrowthParts;

namespace Content.Quests;

/// <summary>Ways to the quests that drop something.</summary>
internal static class QuestParts
{
    public static DropQuestList QuestRows(EngineObject parent)
    {
        var list = Ui.List(parent, gap: 8);
        var quests = list.GameObject.Add<DropQuestList>();
        (quests.Scroll, quests.QuestListItemTemplate) = (list, Row(list, 66, 0, pressed: true).Hidden());
        quests.ArchiveWay = Home.Rooms.Way(EventRoom.Name);
        quests.QuestListItemTemplate.GameObject.Add<QuestLook>();
        var onward = Ui.Icon(quests.QuestListItemTemplate, Sign.Next);
        var padlock = Ui.Panel(onward, Plate.Inset, 0).Place(Align.MiddleCenter, 0, 0, 38, 38);
        Ui.Icon(padlock, Sign.Lock).Place(Align.MiddleCenter, 0, 0, 22, 22).Colored(Skin.Slate);
        (padlock.RaycastTarget, quests.QuestListItemTemplate.Mark) = (false, padlock.GameObject);
        quests.Nothing = Ui.Text(list.ViewArea!, "sys.UNIT_GAINED_COMMENT", TextLook.Secondary, Align.MiddleCenter).Cover().GameObject;
        return quests;
    }

    /// <summary>A window's way to a quest that drops what is missing, and back to that window afterwards.</summary>
    public static void LeadsToQuests(Popup window, int pin, RestorePoints returnTo) =>
        window.Pins().Link(pin, window.Node<FlowNode_RestoreMenu>(n => n.RestorePoint = returnTo)).Raises("Out", Units.UnitsRoom.Prepare);
}
