namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Puts the next map in the place of the last one, and shows it when everybody is ready.</summary>
    private class State_LoadMapV2 : State<SceneBattle>
    {
        private bool mReady;

        public override void Begin(SceneBattle self)
        {
            while (TacticsSceneSettings.SceneCount > 0) TacticsSceneSettings.PopFirstScene();
            self.IsLoaded = self.m_UpdateCamera = true;
            DebugUtility.Log($"======= LOAD MAP START ({self.Core.MapIndex})");
            self.BeginLoadMapAsync();
            self.SetUnitUiHeight(self.Core.CurrentUnit);
        }

        public override void Update(SceneBattle self)
        {
            if (self.IsCameraMoving || !self.mMapReady || ProgressWindow.ShouldKeepVisible() || !self.IsEverybodyReady()) return;
            if (!mReady)
            {
                foreach (var trigger in self.mTutorialTriggers ?? []) trigger.OnMapStart();
                mReady = true;
                GameUtility.SetDefaultSleepSetting();
                FadeController.Instance.LayTiles(self.Core.MapIndex > 0 && FadeController.Instance.IsScreenFaded(0) ? 0 : 1);
            }
            if (!GameUtility.IsScreenFading) Show(self);
        }

        private static void Show(SceneBattle self)
        {
            ProgressWindow.SetDestroyDelay(0);
            ProgressWindow.Close();
            AssetManager.UnloadUnusedAssets();
            GlobalEvent.Invoke("BATTLE_MAP_LOADED", self);
            GlobalEvent.Invoke("CLOSE_UNIT_TOOLTIP", self);
            if (self.mEventScript.OrNull() is { } story) self.mEventSequence = story.OnPostMapLoad();
            if (self.mEventSequence)
            {
                self.GotoState<State_WaitEvent<State_StartEvent>>(); // the story brings the picture back
                return;
            }
            GameUtility.FadeIn(1);
            self.GotoState<State_WaitFade<State_StartEvent>>();
        }
    }

    /// <summary>The story of the map, then the banner that opens the battle.</summary>
    private class State_StartEvent : State<SceneBattle>
    {
        private EventScript.Sequence? mSequence;

        public override void Begin(SceneBattle self)
        {
            mSequence = self.mEventScript.OrNull()?.OnStart(0, true);
            if (!mSequence)
            {
                Finish(self);
                return;
            }
            self.m_UpdateCamera = false;
            self.ToggleUserInterface(false);
        }

        public override void Update(SceneBattle self)
        {
            if (mSequence.OrNull() is { IsPlaying: true }) return;
            GameUtility.DestroyGameObject(mSequence);
            self.ToggleUserInterface(true);
            self.ResetCameraTarget();
            Finish(self);
        }

        private static void Finish(SceneBattle self)
        {
            if (self.mBattleUI.OrNull() is { } ui) self.Kind.ShowStart(ui, self.mCurrentQuest!);
            self.mBattleUI_MultiPlay.OrNull()?.OnMapStart();
            self.GotoState_WaitSignal<State_MapStartV2>();
        }
    }

    /// <summary>From here on the log leads.</summary>
    private class State_MapStartV2 : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            self.mQuestStart = true;
            if (self.Core.RequestAutoBattle)
            {
                if (self.mCurrentQuest!.CheckAllowedAutoBattle()) GameUtility.SetNeverSleep();
                // What comes on further maps counts as well.
                if (self.Core.MapIndex == 0 && (GameManager.Instance.Player.IsAutoRepeatQuestMeasuring || self.IsFirstLap)) GameManager.Instance.StartQuestPlayTime();
            }
            BattleSpeedController.SetUp();
            self.GotoState<State_WaitForLog>();
        }
    }
}
