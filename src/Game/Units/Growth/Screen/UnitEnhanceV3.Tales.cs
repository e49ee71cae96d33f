using System.Collections;

namespace VIDA;

// The way to the unit's own quests.
public partial class UnitEnhanceV3
{
    public const string PREFAB_PATH_CHARA_QUEST_LIST_WINDOW = "UI/UnitCharacterQuestWindow";

    public VIDA_Button CharaQuestButton;

    /// <summary>A tale waits to be played.</summary>
    public GameObject CharaQuestBadge;

    public void OnCharacterQuestOpen() => Run(ShowCharacterQuests());

    private void UpdateCharaQuestButton()
    {
        CharaQuestButton.GameObject.SetActive(!Unit.IsRental && Unit.IsOpenCharacterQuest());
        CharaQuestBadge.SetActive(Unit.GetCurrentCharaEpisodeData() is { IsAvailable: true });
    }

    private IEnumerator ShowCharacterQuests()
    {
        yield return WaitForKyokaRequestAsync();
        if (Popup.Open<Popup>(PREFAB_PATH_CHARA_QUEST_LIST_WINDOW, this) is { } tales) yield return tales.Gone();
    }
}
