using System.Collections;

namespace VIDA;

/// <summary>The entrance of somebody who joins the crew.</summary>
public class UnitGetWindow : Popup
{
    public Label Remark;

    /// <param name="unit">One of the player's.</param>
    /// <param name="owner">Whoever waits for it.</param>
    /// <param name="isKnown">It was there before, so that this time it left shards.</param>
    public static IEnumerator Show(UnitData unit, Component owner, bool isKnown = false)
    {
        if (Open<UnitGetWindow>(GameSettings.Instance.UnitGet_EffectTemplate, owner) is not { } window) yield break;
        if (Master.GetRarityParam(unit.Rarity)?.DropSE is { Length: > 0 } jingle) MySound.Instance.PlayJingle(jingle);
        if (isKnown) window.Remark.Text = LocalizedText.Get("sys.UNIT_GET_KNOWN");
        DataSource.Bind(window.GameObject, unit);
        GameParameter.UpdateAll(window.GameObject);
        yield return window.Gone();
        if (isKnown) yield break;
        FlowNode_ExtraUnitOpenPopup.ReserveOpenExtraQuestPopup(unit.UnitID);
        if (!unit.IsOpenCharacterQuest()) yield break;
        Hub.AddCharacterQuestPopup(unit);
        yield return Hub.ShowCharacterQuestPopupAsync(GameSettings.Instance.CharacterQuest_Unlock);
    }
}
