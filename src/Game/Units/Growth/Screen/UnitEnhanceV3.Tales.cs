using System.Collections;

namespace VIDA;

// The way to the unit's own quests.
public partial class UnitEnhanceV3
{
    public const string PREFAB_PATH_CHARA_QUEST_LIST_WINDOW = "UI/UnitCharacterQuestWindow";

    public VIDA_Button CharaQuestButton;

    /// <summary>A tale waits to be played.</summary>
    public GameObject CharaQuestBadge;

    /// <summary>Somebody who joined the crew before or during a visit still has its tales to tell.</summary>
    private bool HasGuestTales => !Unit.IsRental && UnitRentalParam.OfUnit(Unit.UnitID) is { HasUntoldTale: true };

    public void OnCharacterQuestOpen()
    {
        if (HasGuestTales) OpenGuestTales();
        else Run(ShowCharacterQuests());
    }

    private void UpdateCharaQuestButton()
    {
        CharaQuestButton.GameObject.SetActive(!Unit.IsRental && (Unit.IsOpenCharacterQuest() || HasGuestTales));
        CharaQuestBadge.SetActive(Unit.GetCurrentCharaEpisodeData() is { IsAvailable: true });
    }

    private IEnumerator ShowCharacterQuests()
    {
        yield return WaitForKyokaRequestAsync();
        if (Popup.Open<Popup>(PREFAB_PATH_CHARA_QUEST_LIST_WINDOW, this) is { } tales) yield return tales.Gone();
    }
}
