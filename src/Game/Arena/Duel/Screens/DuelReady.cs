/*
 * Shows the chosen opponent beside the player's party and decides whether the battle may start. A
 * refresh runs Download, which waits for assets, fills the labels through Fill and fires
 * PIN_OUT_REFRESHED; a start check fires at once the pin that CheckStart returns. Both read what
 * DuelTop.Instance holds, so without that screen the refresh fills nothing and the check refuses.
 */
using System.Collections;

namespace VIDA;

/// <summary>Both parties face to face, and the last checks before the battle.</summary>
[Pin(PIN_IN_REFRESH, "表示更新(Assetﾀﾞｳﾝﾛｰﾄﾞ)", PinTypes.Input, 10)]
[Pin(PIN_IN_CHECK_START, "バトル開始チェック", PinTypes.Input, 20)]
[Pin(PIN_OUT_REFRESHED, "表示更新完了", PinTypes.Output, 100)]
[Pin(PIN_OUT_DOWNLOAD_CANCELLED, "DLをキャンセル", PinTypes.Output, 110)]
[Pin(Go, "バトル開始OK", PinTypes.Output, Go)]
[Pin(Stay, "バトル開始NG", PinTypes.Output, Stay)]
[Pin(Counting, "ランキング集計中", PinTypes.Output, Counting)]
[Pin(Yesterday, "対戦相手変更", PinTypes.Output, Yesterday)]
public class DuelReady : Screen
{
    public const int PIN_IN_REFRESH = 10, PIN_IN_CHECK_START = 20, PIN_OUT_REFRESHED = 100, PIN_OUT_DOWNLOAD_CANCELLED = 110;
    public const int Go = 120, Stay = 130, Counting = 140;

    /// <summary>Midnight has passed, and the day's opponents are others.</summary>
    public const int Yesterday = 150;

    public GameObject? mUnitImageTemplate_Player, mUnitImageTemplate_Enemy, mPartyInfo_Enemy;
    public GameObject? mMyRankInObj, mMyRankOutObj, mEnemyRankObjRoot, mToDayDuelEnemy;
    public Label? mMyRank, mMyScore, mTotalCombatPowerText, mEnemyPlayerName, mEnemyPlayerLv, mEnemyPlayerRank, mEnemyPlayerScore, mEnemyCombatPowerText;
    public Button? mStartBattleBtn;

    private readonly List<GameObject> mCreatedUnitImages_Player = [], mCreatedUnitImages_Enemy = [];

    public override void Activated(int pinID)
    {
        // CreatePartyUnitImages adds only missing places, so a repeated activation reuses those
        // already made instead of doubling them.
        DuelTop.CreatePartyUnitImages(mUnitImageTemplate_Player, mCreatedUnitImages_Player);
        DuelTop.CreatePartyUnitImages(mUnitImageTemplate_Enemy, mCreatedUnitImages_Enemy);
        if (pinID == PIN_IN_REFRESH) StartTask(Download());
        else if (pinID == PIN_IN_CHECK_START) Fire(CheckStart());
    }

    /// <summary>
    /// Returns the pin to fire. The first test that applies decides: if the ranking is being
    /// counted and the opponents have changed too, the answer is Counting.
    /// </summary>
    private static int CheckStart()
    {
        if (DuelTop.Instance is not { } top) return Stay;
        if (GameManager.Instance.GetCurrentDuelSeason()?.IsCalcRankingNow() == true) return Counting;
        // SetEnemies replaces the list with new objects, so the choice is looked up by Fuid and
        // not by reference. An empty list gives Yesterday as well.
        if (!top.DuelEnemies.Exists(rival => rival.Fuid == top.SelectedEnemyPlayer?.Fuid)) return Yesterday;
        if (ContestParts.RefusesTwins([.. top.CurrentPartyUnits]) || GameManager.Instance.FindQuest(GlobalVars.SelectedQuestID) is null) return Stay;
        // Set only after the checks have passed, so a refused start leaves the earlier opponent in
        // place.
        GlobalVars.SelectedDuelPlayer.Set(top.SelectedEnemyPlayer);
        return Go;
    }

    /// <summary>
    /// Waits twice: first for downloads already running, then for those requested here.
    /// </summary>
    private IEnumerator Download()
    {
        while (!AssetDownloader.isDone) yield return null;
        // Without a screen or a chosen opponent the list is empty, and OfType drops the null
        // places of a party, so the loop needs no null check of its own.
        foreach (var unit in (DuelTop.Instance?.SelectedEnemyPlayer?.Units ?? []).OfType<UnitData>())
        {
            DownloadUtility.DownloadUnit(unit.UnitParam, null);
            foreach (var card in unit.ConceptCards ?? []) DownloadUtility.DownloadConceptCard(card?.Param);
            if (unit.GetSelectedSkin() is { } skin) DownloadUtility.PrepareSkin(unit.UnitParam, skin);
        }
        // The progress window opens only if the requests above left something to fetch.
        if (!AssetDownloader.isDone)
        {
            ProgressWindow.OpenGenericDownloadWindow(false, true);
            AssetDownloader.StartDownload(false);
            while (!AssetDownloader.isDone) yield return null;
            ProgressWindow.Close();
        }
        // Looked up afresh, because the screen or the choice may have changed during the waits.
        if (DuelTop.Instance is { DuelSelf: { } self, SelectedEnemyPlayer: { } rival } top) Fill(top, self, rival);
        // Fires even when nothing was filled, so the graph goes on.
        Fire(PIN_OUT_REFRESHED);
    }

    private void Fill(DuelTop top, DuelSelfData self, DuelPlayerData rival)
    {
        mPartyInfo_Enemy.Show(rival);
        GameUtility.SetText(mEnemyPlayerName, rival.Name);
        GameUtility.SetText(mEnemyPlayerRank, rival.RankText);
        GameUtility.SetText(mEnemyPlayerScore, rival.PointText);
        GameUtility.SetText(mEnemyPlayerLv, rival.Lv);
        GameUtility.SetText(mEnemyCombatPowerText, rival.CombatPower);
        DuelTop.ShowIfListed(rival.Rank, mEnemyRankObjRoot, null);
        DuelTop.SetupPartyUnits(rival.Units, mCreatedUnitImages_Enemy, DuelTop.LeaderOf(rival.Units));
        // An opponent on today's list gets the mark, and the start button is turned off for that
        // same reason.
        bool fought = top.ToDayDuelEnemies.Contains(rival.Fuid);
        GameUtility.SetGameObjectActive(mToDayDuelEnemy, fought);
        GameUtility.SetButtonIntaractable(mStartBattleBtn, !fought);

        DuelTop.SetupPartyUnits(top.CurrentPartyUnits, mCreatedUnitImages_Player, DuelTop.LeaderOf(top.CurrentPartyUnits));
        DuelTop.ShowIfListed(self.Rank, mMyRankInObj, mMyRankOutObj);
        GameUtility.SetText(mMyRank, self.RankText);
        GameUtility.SetText(mMyScore, self.Rank < 0 ? LocalizedText.Get("sys.DUEL_TOP_SCORE_DEFAULT") : DuelPoints.Shown(self.Point));
        GameUtility.SetText(mTotalCombatPowerText, top.CurrentPartyTotalCombatPower);
    }
}
