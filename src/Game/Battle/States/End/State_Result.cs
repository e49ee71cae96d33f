using Outcome = VIDA.BattleCore.QuestResult;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Waits for the server, clears the field and shows the result screen until that asks to leave.</summary>
    private sealed class State_Result : State<SceneBattle>
    {
        private const string ResultMusic = "BGM_0006";

        private LoadRequest? mResLoadReq;
        private bool mIsResDestroy;
        private float mResPassedTime;
        private bool mOnResult;

        public override void Begin(SceneBattle self)
        {
            if (self.IsPlayingPreCalcResultQuest)
            {
                mOnResult = true;
                MySound.Instance.PlayBGM(ResultMusic, null, false);
                self.LineUpCrew();
                if (self.BattleUI is { } ui) self.Kind.ShowResult(ui);
                return;
            }
            if (IsNothingToShow(self))
            {
                self.ExitRequest = ExitRequests.End;
                return;
            }
            FetchRewards(self);
            string? background = GameSettings.Instance.BattleResultBg_ResourcePath;
            if (!string.IsNullOrEmpty(background)) mResLoadReq = AssetManager.LoadAsync<GameObject>(background);
            mIsResDestroy = mResLoadReq is null;
        }

        public override void Update(SceneBattle self)
        {
            if (!self.mQuestResultSent || !(mOnResult || AssetDownloader.isDone)) return;
            if (self.ExitRequest == ExitRequests.None && !mIsResDestroy && !mOnResult && !ClearField(self)) return;
            switch (self.ExitRequest)
            {
                case ExitRequests.Restart:
                    self.GotoState<State_Restart_SelectSupport>();
                    break;
                case ExitRequests.End:
                    if (!mOnResult && self.IsPlayingMultiQuest && self.mFirstContact > 0 && self.Core.GetQuestResult() == Outcome.Win)
                        self.BattleUI?.OnFirstContact();
                    self.GotoState_WaitSignal<State_ExitQuest>();
                    break;
                default:
                    StartResult(self);
                    break;
            }
        }

        /// <summary>A battle that brought nothing needs no result screen, unless its kind tells of more than rewards. A lost one brings nothing, whatever the quest pays.</summary>
        private static bool IsNothingToShow(SceneBattle self) =>
            self.Core.GetQuestRecord() is { } record && (record.IsZero || record.result == Outcome.Lose) && !self.Kind.AlwaysHasResult(record);

        private static void FetchRewards(SceneBattle self)
        {
            var master = GameManager.Instance.MasterParam;
            if (self.IsOrdealQuest && self.IsGetFirstClearItem && master.FindUnitParam(self.FirstClearItemId!) is { } unit) DownloadUtility.DownloadUnit(unit, null);
            foreach (var drop in self.Core.GetQuestRecord()!.items)
                if (drop.conceptCardParam is { first_get_unit.Length: > 0 } card) DownloadUtility.DownloadConceptCard(card);
            if (!AssetDownloader.isDone) AssetDownloader.StartDownload(false);
        }

        /// <summary>Shows the background and takes the battle away behind it. True once that is done.</summary>
        private bool ClearField(SceneBattle self)
        {
            if (mResLoadReq is { } request)
            {
                if (!request.isDone) return false;
                mIsResDestroy = true;
                if (request.asset is GameObject template)
                {
                    self.GoResultBg = Objects.Copy(template);
                    self.GoResultBg.Transform.SetParent(self.BattleUI?.Transform, false);
                    if (GameSettings.Instance.BattleResultBg_UseBattleBG && Camera.Main?.Get<RenderPipeline>() is { } picture)
                        self.GoResultBg.Get<ResultMask>()?.SetBg(picture.BackgroundImage);
                    mIsResDestroy = false;
                }
                mResLoadReq = null;
                return false;
            }
            if ((mResPassedTime += Clock.Delta) < GameSettings.Instance.BattleResultBg_WaitTime) return false;
            for (int i = self.mTacticsUnits.Count - 1; i >= 0; i--)
            {
                if (self.mTacticsUnits[i]) Objects.Destroy(self.mTacticsUnits[i].GameObject);
                self.mTacticsUnits.RemoveAt(i);
            }
            if (self.mTacticsSceneRoot) Objects.Destroy(self.mTacticsSceneRoot!.GameObject);
            self.mTacticsSceneRoot = null;
            self.DestroyUI(true);
            return mIsResDestroy = true;
        }

        private void StartResult(SceneBattle self)
        {
            if (mOnResult) return;
            mOnResult = true;
            MySound.Instance.PlayBGM(ResultMusic, null, false);
            self.DisableUserInterface(); // a match may be won in the middle of a turn
            if (!self.GoResultBg) self.LineUpCrew();
            if (self.BattleUI is { } ui) self.Kind.ShowResult(ui);
            if (self.Core.GetQuestResult() == Outcome.Win) self.StartTask(self.DownloadNextQuestAsync());
        }
    }
}
