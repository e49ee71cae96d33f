using static VIDA.ParameterTypes;

namespace Content.Quests;

/// <summary>What victories have taught somebody of the crew.</summary>
internal static class ResultLessons
{
    [Tree(UnitEnhanceV3.PREFAB_PATH_UNITDATA_UNLOCK_POPUP)]
    private static GameObject Window()
    {
        var top = Ui.Sheet("QuestUnlock");
        var window = Ui.Dialog<QuestClearUnlockPopup>("Lesson", WindowSize.Medium);
        window.Transform.SetParent(top.Transform, false);
        Ui.Header(window, "Something learnt");
        var line = Ui.Line(window, 20);
        UnitParts.Face(line, 132);
        var cards = Ui.Stack(line).Grow();
        (window.SkillNewItem, window.SkillUpdateItem) = (Card("A new skill"), Card("A better skill"));
        (window.AbilityNewItem, window.AbilityUpdateItem) = (Card("A new ability", isAbility: true), Card("A better ability", isAbility: true));
        (window.LeaderSkillNewItem, window.LeaderSkillUpdateItem) = (Card("A new way to lead"), Card("A better way to lead"));
        (window.MasterAbilityNewItem, window.MasterAbilityUpdateItem) = (Card("A gift of one’s own"), Card("A better gift of one’s own"));
        var foot = Ui.Footer(window);
        window.NextButton = Ui.Button(foot, "And more").Size(width: 200).Click(window.OnClick);
        window.CloseButton = Ui.Button(foot, "Well done", ButtonKind.Yolk).Size(width: 220).GoesBack().Click(top.Add<WindowCloser>().Close);
        return top;

        GameObject Card(string kind, bool isAbility = false)
        {
            var card = Ui.Stack(cards, 6);
            Ui.Text(card, kind, TextLook.Secondary);
            Ui.Value(card, isAbility ? ABILITY_NAME : SKILL_NAME, TextLook.Title);
            if (isAbility) Ui.Value(card, ABILITY_DESC, TextLook.Body);
            else Values.SkillEffect(card, TextLook.Body);
            return card.Hidden().GameObject;
        }
    }

    public static void AddTo(QuestResult result) => result.Prefab_NewUnlock = Ref.To<GameObject>(UnitEnhanceV3.PREFAB_PATH_UNITDATA_UNLOCK_POPUP);
}
