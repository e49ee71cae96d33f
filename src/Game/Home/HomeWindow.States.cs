namespace VIDA;

// One state for each notice. Most ask the graph to show something and wait until it answers.
public partial class HomeWindow
{
    private bool mRankmatchRewarded;
    private bool mRaidRewarded;
    private bool mGuildRaidRewarded;
    private bool mBeginnerNotified;
    private bool mGachaRedrawNotified;
    private bool mGuildTrophy;
    private bool mIsEndCombatPowerQuestOpen;
    private bool mIsEndHotDealOpen;
    private bool mRentalUnitChecked;

    private delegate ref bool Answer(HomeWindow window);

    private abstract class State_Asking(int question, Answer answer) : State<HomeWindow>
    {
        public override void Begin(HomeWindow self) => self.Fire(question);

        public override void Update(HomeWindow self)
        {
            ref bool answered = ref answer(self);
            if (!answered) return;
            answered = false;
            Next(self);
        }

        protected abstract void Next(HomeWindow self);
    }

    private sealed class State_UnitRentalCheck() : State_Asking(PIN_OUT_RENTAL_CHECK, static w => ref w.mRentalUnitChecked)
    {
        public override void Begin(HomeWindow self)
        {
            self.mRentalUnitChecked = false;
            base.Begin(self);
        }

        protected override void Next(HomeWindow self) => self.mStateMachine!.GotoState<State_Default>();
    }

    private sealed class State_GachaRedraw() : State_Asking(PIN_OUT_REDRAW_NOTIFY, static w => ref w.mGachaRedrawNotified)
    {
        protected override void Next(HomeWindow self)
        {
            self.Rest(tell: false);
            self.Fire(PIN_OUT_GO_TO_REDRAW);
        }
    }

    private sealed class State_GuildTrophy() : State_Asking(PIN_OUT_GUILD_TROPHY, static w => ref w.mGuildTrophy)
    {
        public override void Begin(HomeWindow self)
        {
            GlobalVars.IsGuildTrophy.Set(false);
            base.Begin(self);
        }

        protected override void Next(HomeWindow self) => self.ContinueFrom(Notice.News);
    }

    private sealed class State_CombatPowerQuestTryUnlock() : State_Asking(PIN_OUT_COMBAT_POWER, static w => ref w.mIsEndCombatPowerQuestOpen)
    {
        protected override void Next(HomeWindow self) => self.ContinueFrom(Notice.RankMatch);
    }

    private sealed class State_RankMatchReward() : State_Asking(PIN_OUT_RANK_MATCH_REWARD, static w => ref w.mRankmatchRewarded)
    {
        public override void Begin(HomeWindow self)
        {
            GlobalVars.IsRankMatchRewarded.Set(true);
            base.Begin(self);
        }

        protected override void Next(HomeWindow self) => self.ContinueFrom(Notice.Raid);
    }

    private sealed class State_RaidReward() : State_Asking(PIN_OUT_RAID_REWARD, static w => ref w.mRaidRewarded)
    {
        public override void Begin(HomeWindow self)
        {
            GlobalVars.IsRaidRewarded.Set(true);
            base.Begin(self);
        }

        protected override void Next(HomeWindow self) => self.ContinueFrom(Notice.GuildRaid);
    }

    private sealed class State_GuildRaidReward() : State_Asking(PIN_OUT_GUILD_RAID_REWARD, static w => ref w.mGuildRaidRewarded)
    {
        public override void Begin(HomeWindow self)
        {
            GlobalVars.IsGuildRaidRewarded.Set(true);
            base.Begin(self);
        }

        protected override void Next(HomeWindow self) => self.ContinueFrom(Notice.HotDeal);
    }

    private sealed class State_HotDeal() : State_Asking(PIN_OUT_HOT_DEAL, static w => ref w.mIsEndHotDealOpen)
    {
        public override void Begin(HomeWindow self)
        {
            if (HasDealToShow) base.Begin(self); // just after the sign-in nobody knows yet whether there is one, and the graph asks
            else self.mIsEndHotDealOpen = true;
        }

        protected override void Next(HomeWindow self)
        {
            FlowNode_IsImmediatelyAfterLoginHotDeal.SetImmediatelyAfterLogin(false);
            if (self.mIgnorePopups) self.Rest();
            else self.Continue(Notice.Beginner);
        }
    }

    private sealed class State_BeginnerNotify() : State_Asking(PIN_OUT_BEGINNER_NOTIFY, static w => ref w.mBeginnerNotified)
    {
        public override void Begin(HomeWindow self)
        {
            GameManager.Instance.Player.SetBeginnerNotified();
            base.Begin(self);
        }

        protected override void Next(HomeWindow self) => self.Rest(tell: !self.mDesirdSceneSet);
    }

    private sealed class State_PromoCodeNotification : State<HomeWindow>
    {
        public override void Begin(HomeWindow self)
        {
            self.Fire(PIN_OUT_PROMO_CODE);
            GameManager.Instance.Player.SetGooglePointPopup(true);
        }

        public override void Update(HomeWindow self)
        {
            if (!GameManager.Instance.Player.IsGPPFinished()) return;
            self.mIsReqRentalUnitCheck |= !self.mIgnorePopups;
            foreach (var notice in new[] { Notice.LoginBonus, Notice.GachaRedraw, Notice.News, Notice.RankMatch, Notice.Raid, Notice.Beginner })
            {
                if (self.mIgnorePopups || !self.IsDue(notice)) continue;
                self.mStateMachine!.GotoState(StateOf(notice));
                return;
            }
            self.Rest(tell: false);
        }
    }

    /// <summary>Opens a window and waits until the player has closed it.</summary>
    private abstract class State_Showing : State<HomeWindow>
    {
        private LoadRequest? load;
        private GameObject? window;

        public override void Update(HomeWindow self)
        {
            if (load is { isDone: false } || window) return;
            var loaded = load;
            load = null;
            if (loaded is { asset: GameObject template } && MayOpen(self))
            {
                bool wasFree = Clock.UnscaledNow - self.mCoveredAt > 2 * Clock.UnscaledDelta; // another window may have closed just now
                Prepare(self, window = Objects.Copy(template));
                if (wasFree) window.Add<HeardOnceSeen>();
            }
            if (!window) Next(self);
        }

        protected void Open(string path) => load = path.Length == 0 ? null : AssetManager.LoadAsync<GameObject>(path);

        /// <summary>Asked once the window is loaded.</summary>
        protected virtual bool MayOpen(HomeWindow self) => true;

        /// <summary>May load what opens as soon as this is closed.</summary>
        protected virtual void Prepare(HomeWindow self, GameObject opened)
        {
        }

        protected abstract void Next(HomeWindow self);
    }

    private sealed class State_News : State_Showing
    {
        public override void Begin(HomeWindow self)
        {
            GlobalVars.IsLoginInfoNotified.Set(true);
            self.mNewsWait = false;
            Open(self.LoginInfoPath);
        }

        /// <summary>Whoever has reached for a door meanwhile gets there first, and reads them afterwards.</summary>
        protected override bool MayOpen(HomeWindow self)
        {
            self.mNewsWait = self.IsPlayerBusy;
            if (self.mNewsWait) GlobalVars.IsLoginInfoNotified.Set(false); // a battle ends this window, and the next one has to know
            return !self.mNewsWait;
        }

        protected override void Next(HomeWindow self)
        {
            if (self.mDesirdSceneSet) self.Rest(tell: false);
            else self.ContinueFrom(Notice.CombatPowerQuest);
        }
    }

    private sealed class State_LoginBonus : State_Showing
    {
        private string table = "";

        public override void Begin(HomeWindow self)
        {
            self.mNewsShown = true;
            GlobalVars.IsTitleStart.Set(true);
            LoadNext(self);
        }

        protected override void Next(HomeWindow self)
        {
            if (GameManager.Instance.Player.HasQueuedLoginBonus)
            {
                LoadNext(self);
                return;
            }
            NotifyNewFriendRequests();
            NotifySupportResult();
            self.Continue(Notice.GachaRedraw, Notice.GuildTrophy, Notice.News, Notice.RankMatch, Notice.Raid, Notice.GuildRaid, Notice.HotDeal,
                Notice.Beginner);
        }

        protected override void Prepare(HomeWindow self, GameObject opened)
        {
            opened.InChildren<LoginBonusDays>()?.TableID = table;
            if (opened.Get<LoginBonusManager>() is { } month) (month.TableID, month.IsLoginCall) = (table, true);
            LoadNext(self); // between two windows the town would look free
        }

        private void LoadNext(HomeWindow self)
        {
            var player = GameManager.Instance.Player;
            if ((table = player.DequeueNextLoginBonusTableID() ?? "") == "") return;
            Open(player.GetLoginBonusePrefabName(table) is { Length: > 0 } window ? "UI/LoginBonus/" + window : self.LoginBonusPath);
        }
    }

    /// <summary>The player looks around.</summary>
    private sealed class State_Default : State<HomeWindow>
    {
        public override void Begin(HomeWindow self)
        {
            if (self.mDesiredSceneIsHome) self.Fire(PIN_OUT_AT_REST);
            if (self.mIsReqRentalUnitCheck)
            {
                self.mIsReqRentalUnitCheck = false;
                self.mStateMachine!.GotoState<State_UnitRentalCheck>();
            }
            else if (self.mIsReqWorldRaidRewardCheck)
            {
                self.mIsReqWorldRaidRewardCheck = false;
                self.Fire(PIN_OUT_WORLD_RAID_REWARD);
            }
        }

        public override void Update(HomeWindow self)
        {
            if (self.mDesirdSceneSet && !CriticalSection.IsActive)
            {
                self.mStateMachine!.GotoState<State_ChangeScene>();
                return;
            }
            if (self.mNewsWait && self.mDesiredSceneIsHome && !self.IsPlayerBusy)
            {
                self.mStateMachine!.GotoState<State_News>();
                return;
            }
            var player = GameManager.Instance.Player;
            player.UpdateStaminaDailyMission();
            player.UpdateVipDailyMission(player.VipRank);
            player.UpdateCardDailyMission();
            if (self.IsTimeToReport())
            {
                self.mStateMachine!.GotoState<State_UpdateTrophy>();
                return;
            }
            if (self.mPendingGlobalEventName.Length == 0 || !self.IsReadyInTown) return;
            (string name, self.mPendingGlobalEventName) = (self.mPendingGlobalEventName, "");
            DebugUtility.Log($"We are invoking the  {name} on {this}");
            GlobalEvent.Invoke(name, this);
        }
    }
}
