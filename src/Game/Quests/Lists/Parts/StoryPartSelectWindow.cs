using eStoryPart = VIDA.GameManager.eStoryPart;

namespace VIDA;

/// <summary>Here the player chooses a part of the story, and sees one open that the last victory has reached.</summary>
[Pin(PIN_INPUT_INIT, "Init", PinTypes.Input, PIN_INPUT_INIT)]
[Pin(PIN_INPUT_SELECT_PART1, "Part 1", PinTypes.Input, PIN_INPUT_SELECT_PART1)]
[Pin(PIN_INPUT_SELECT_PART2, "Part 2", PinTypes.Input, PIN_INPUT_SELECT_PART2)]
[Pin(PIN_INPUT_SELECT_MAKUAI, "Interlude", PinTypes.Input, PIN_INPUT_SELECT_MAKUAI)]
[Pin(PIN_OUTPUT_SELECT_PART1, "Part 1 chosen", PinTypes.Output, PIN_OUTPUT_SELECT_PART1)]
[Pin(PIN_OUTPUT_SELECT_PART2, "Part 2 chosen", PinTypes.Output, PIN_OUTPUT_SELECT_PART2)]
[Pin(PIN_OUTPUT_SELECT_MAKUAI, "Interlude chosen", PinTypes.Output, PIN_OUTPUT_SELECT_MAKUAI)]
[Pin(PIN_OUTPUT_UNLOCK_ANIMATION_START, "A part opens", PinTypes.Output, PIN_OUTPUT_UNLOCK_ANIMATION_START)]
[Pin(PIN_OUTPUT_UNLOCK_ANIMATION_END, "It is open", PinTypes.Output, PIN_OUTPUT_UNLOCK_ANIMATION_END)]
public class StoryPartSelectWindow : Screen
{
    public const int PIN_INPUT_INIT = 10, PIN_INPUT_SELECT_PART1 = 20, PIN_INPUT_SELECT_PART2 = 30, PIN_INPUT_SELECT_MAKUAI = 40;
    public const int PIN_OUTPUT_SELECT_PART1 = 100, PIN_OUTPUT_SELECT_PART2 = 110, PIN_OUTPUT_SELECT_MAKUAI = 120;
    public const int PIN_OUTPUT_UNLOCK_ANIMATION_START = 129, PIN_OUTPUT_UNLOCK_ANIMATION_END = 130;

    public StoryPartIcon? mPartIcon_1, mPartIcon_2, mPartIcon_Makuai;

    private Dictionary<int, bool> mUnlockStates = [];
    private eStoryPart mNeedPlayUnlockAnim;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_INIT: Init(); break;
            case PIN_INPUT_SELECT_PART1: OnClickPartButton(eStoryPart.Part1); break;
            case PIN_INPUT_SELECT_PART2: OnClickPartButton(eStoryPart.Part2); break;
            case PIN_INPUT_SELECT_MAKUAI: OnClickPartButton(eStoryPart.Makuai); break;
        }
    }

    private void Init()
    {
        mNeedPlayUnlockAnim = (eStoryPart)Hub.GetNeedReleaseAnimationStoryPart();
        mUnlockStates = Hub.GetUnlockStoryPartStates();
        int next = FlowNode_SelectLatestChapter.FindLatestQuest()?.Chapter?.sectionParam?.storyPart ?? 0;
        foreach (var part in new[] { eStoryPart.Part1, eStoryPart.Part2, eStoryPart.Makuai })
        {
            var icon = IconOf(part).OrNull();
            icon?.Setup(IsOpen(part), part == mNeedPlayUnlockAnim);
            icon?.Mark(isHere: (int)part == next, isNew: IsOpen(part) && !IsBegun(part));
        }
        if (IconOf(mNeedPlayUnlockAnim).OrNull() is not { } opening) return;
        Fire(PIN_OUTPUT_UNLOCK_ANIMATION_START);
        opening.PlayUnlockAnim(OnEndUnlockAnimation);
    }

    private void OnEndUnlockAnimation()
    {
        Fire(PIN_OUTPUT_UNLOCK_ANIMATION_END);
        PlayerPrefsUtility.SetString($"RELEASE_STORY_PART_KEY_{(int)mNeedPlayUnlockAnim}", "1", true);
    }

    private void OnClickPartButton(eStoryPart part)
    {
        if (!IsOpen(part))
        {
            UIUtility.SystemMessage(Hub.GetUnlockConditionsStoryPartMessage((int)part), null);
            return;
        }
        WorldMapManager.Instance?.SectionList.OrNull()?.InChildren<QuestSectionList>(inactive: true)?.ResetScroll();
        Fire(part switch { eStoryPart.Makuai => PIN_OUTPUT_SELECT_MAKUAI, eStoryPart.Part2 => PIN_OUTPUT_SELECT_PART2, _ => PIN_OUTPUT_SELECT_PART1 });
    }

    private bool IsOpen(eStoryPart part) => mUnlockStates.GetValueOrDefault((int)part);

    private bool IsBegun(eStoryPart part) =>
        Hub.mQuests.Exists(quest => quest is { IsStory: true, state: not QuestStates.New } && quest.Chapter?.sectionParam?.storyPart == (int)part);

    private StoryPartIcon? IconOf(eStoryPart part) => part switch
    {
        eStoryPart.Part1 => mPartIcon_1,
        eStoryPart.Part2 => mPartIcon_2,
        eStoryPart.Makuai => mPartIcon_Makuai,
        _ => null,
    };
}
