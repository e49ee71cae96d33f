/*
 * Shows lessons as a row of cards in a popup. Tell copies the template, binds unit and lessons to
 * it and waits until the popup is destroyed. Start reads the lessons back, makes a hidden card for
 * each and queues them in order. OnClick drops the front card and shows the next, so the queue's
 * head is the card in view.
 */
using System.Collections;
using Lesson = VIDA.QuestClearUnlockUnitDataParam;
using Kind = VIDA.QuestClearUnlockUnitDataParam.EUnlockTypes;

namespace VIDA;

/// <summary>Shows what won quests have taught a unit, one thing after the other. It can be closed at the last one.</summary>
public class QuestClearUnlockPopup : Component
{
    public VIDA_Button? NextButton, CloseButton;
    public GameObject? SkillNewItem, SkillUpdateItem, AbilityNewItem, AbilityUpdateItem, LeaderSkillNewItem, LeaderSkillUpdateItem, MasterAbilityNewItem, MasterAbilityUpdateItem;

    private readonly Queue<GameObject> mListItems = [];

    /// <summary>Lasts until the player has read all of it.</summary>
    public static IEnumerator Tell(GameObject? template, UnitData unit, Lesson[] lessons)
    {
        if (!template) yield break;
        var popup = Objects.Copy(template!);
        // Both are bound right after the copy is made, because Start looks for the lessons there
        // and gives up without them.
        DataSource.Bind(popup, unit);
        DataSource.Bind(popup, lessons);
        while (popup) yield return null;
    }

    public void OnClick()
    {
        // The last card stays in view and in the queue. With three cards, two clicks lead to the
        // last and a third does nothing.
        if (mListItems.Count < 2) return;
        mListItems.Dequeue().SetActive(false);
        ShowFirst();
    }

    protected override void Start()
    {
        if (DataSource.FindDataOfClass<Lesson[]>(GameObject, null) is not { } lessons) return;
        foreach (var lesson in lessons)
        {
            // A lesson without a template is left out, so that no click leads to an empty card.
            if (TemplateOf(lesson).OrNull() is not { } template) continue;
            var card = template.AddCopy(row => Bind(row, lesson));
            card.SetActive(false);
            mListItems.Enqueue(card);
        }
        GameParameter.UpdateAll(GameObject);
        ShowFirst();
    }

    private static void Bind(GameObject card, Lesson lesson)
    {
        var master = GameManager.Instance.MasterParam;
        var ability = lesson.type switch
        {
            Kind.Skill => master.GetAbilityParam(lesson.parent_id),
            Kind.Ability or Kind.MasterAbility => master.GetAbilityParam(lesson.new_id),
            _ => null,
        };
        // A master ability is shown by its first skill, if it has one, and an ability by none. For
        // the other kinds new_id is itself the skill, and a plain skill also has its parent
        // ability bound.
        string? skill = lesson.type == Kind.MasterAbility ? ability?.skills?.FirstOrDefault()?.iname : lesson.type == Kind.Ability ? null : lesson.new_id;
        DataSource.Bind(card, ability);
        DataSource.Bind(card, string.IsNullOrEmpty(skill) ? null : master.FindSkillParam(skill));
    }

    private GameObject? TemplateOf(Lesson lesson) => (lesson.type, lesson.add) switch
    {
        (Kind.Skill, var isNew) => isNew ? SkillNewItem : SkillUpdateItem,
        (Kind.Ability, var isNew) => isNew ? AbilityNewItem : AbilityUpdateItem,
        (Kind.LeaderSkill, var isNew) => isNew ? LeaderSkillNewItem : LeaderSkillUpdateItem,
        (Kind.MasterAbility or Kind.CollaboAbility, var isNew) => isNew ? MasterAbilityNewItem : MasterAbilityUpdateItem,
        _ => null,
    };

    private void ShowFirst()
    {
        if (mListItems.TryPeek(out var first)) first.SetActive(true);
        GameUtility.SetGameObjectActive(NextButton, mListItems.Count > 1);
        // An empty queue gets the close button too, so the popup can be left even if no lesson had
        // a card.
        GameUtility.SetGameObjectActive(CloseButton, mListItems.Count < 2);
    }
}
