using System.Collections;

namespace VIDA;

// What shows, one thing after the other. A skip shows all of the present one.
public partial class WorldRaidBattleResult
{
    private sealed class State_Idle : State<WorldRaidBattleResult>;

    private abstract class State_DisplayDamage(int finished) : State<WorldRaidBattleResult>
    {
        protected abstract DamageCounter? Counter { get; }

        public override void Update(WorldRaidBattleResult self)
        {
            if (Counter.OrNull() is not { IsCounting: true }) self.Finish(finished);
        }

        public override void Command(WorldRaidBattleResult self, string cmd)
        {
            Counter.OrNull()?.Skip();
            self.Finish(finished);
        }
    }

    private sealed class State_AttackDamage() : State_DisplayDamage(PIN_OUT_FINISH_ATTACK_DAMAGE)
    {
        protected override DamageCounter? Counter => self.AttackDamage;

        public override void Begin(WorldRaidBattleResult self) => Counter.OrNull()?.Play(RaidBossDamage.DoneTo(GlobalVars.CurrentWorldRaidBossHP.Get()));
    }

    private sealed class State_TotalDamage() : State_DisplayDamage(PIN_OUT_FINISH_TOTAL_DAMAGE)
    {
        protected override DamageCounter? Counter => self.TotalDamage;

        public override void Begin(WorldRaidBattleResult self) => Counter.OrNull()?.Play(BattleEnd?.total_damage ?? 0);
    }

    /// <summary>The rewards swell into view one by one.</summary>
    private sealed class State_DisplayReward : State<WorldRaidBattleResult>
    {
        private const float NEXT_ITEM_SECOND = 0.2f;

        private readonly List<WorldRaidRewardCell> RewardIconList = [];
        private readonly List<GameTask> mPops = [];
        private float CountupTime;
        private int IconIndex;

        public override void Begin(WorldRaidBattleResult self)
        {
            GameUtility.SetGameObjectActive(self.RewardParent, true);
            Add(BattleEnd?.reward?.drop_lottery, false);
            Add(BattleEnd?.reward?.last_attack, true);
            foreach (var cell in RewardIconList) cell.GameObject.SetActive(false);

            void Add(JSON_WorldRaidBattleRewardData[]? rewards, bool isLastAttack)
            {
                foreach (var same in (rewards ?? []).Where(static one => one.item_iname != ITEM_INAME_REWARD_EMPTY).GroupBy(static one => (one.item_type, one.item_iname)))
                {
                    if (GiftRecieveItemData.Of((RaidRewardType)same.Key.item_type, same.Key.item_iname, same.Sum(static one => one.item_num)) is not { } gift) continue;
                    RewardIconList.Add(self.RewardIconBase!.AddCopy(cell => cell.Setup(gift, isLastAttack)));
                }
            }
        }

        public override void Update(WorldRaidBattleResult self)
        {
            if (IconIndex >= RewardIconList.Count)
            {
                self.Finish(PIN_OUT_FINISH_REWARD);
                return;
            }
            if ((CountupTime += Clock.Delta) < NEXT_ITEM_SECOND) return;
            CountupTime = 0;
            var cell = RewardIconList[IconIndex++];
            cell.GameObject.SetActive(true);
            mPops.Add(self.StartTask(Anim(cell.Transform)));
        }

        public override void Command(WorldRaidBattleResult self, string cmd)
        {
            mPops.ForEach(static pop => pop.Stop());
            foreach (var cell in RewardIconList)
            {
                cell.GameObject.SetActive(true);
                cell.Transform.LocalScale = Vector3.One;
            }
            self.Finish(PIN_OUT_FINISH_REWARD);
        }

        private static IEnumerator Anim(Transform icon)
        {
            for (int frame = 1; frame <= 10; frame++)
            {
                icon.LocalScale = Vector3.One * (frame <= 3 ? 0.9f + 0.2f * frame / 3 : 1.1f - 0.1f * (frame - 3) / 7);
                yield return null;
            }
        }
    }
}

/// <summary>Something that the boss has left, with a mark if it was for the last blow.</summary>
public class WorldRaidRewardCell : GiftRecieveItem
{
    public GameObject? LastAttackBadge;

    public void Setup(GiftRecieveItemData gift, bool isLastAttack)
    {
        DataSource.Bind(GameObject, gift);
        GameUtility.SetGameObjectActive(LastAttackBadge, isLastAttack);
    }
}
