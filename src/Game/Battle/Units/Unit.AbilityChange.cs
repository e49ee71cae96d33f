/*
 * Lets a unit exchange abilities during battle and takes the exchanges back when their turns run
 * out. mAbilityChangeLists holds one chain for each exchanged ability of the unit.
 * ExecuteAbilityChange starts a chain, lengthens it, or undoes it when asked for the way back;
 * UpdateAbilityChange counts the steps down and strips those that ran out. Both finish with
 * RefreshBattleAbilitysAndSkills whenever a chain has changed.
 */
namespace VIDA;

public partial class Unit
{
    /// <summary>
    /// A chain of exchanged abilities, the oldest step first: the first step's old ability is the unit's own, the last step's new
    /// one is in effect.
    /// </summary>
    public partial class AbilityChange
    {
        public List<Data> mDataLists = [];

        public AbilityChange()
        {
        }

        public AbilityChange(AbilityParam fr_ap, AbilityParam to_ap, int turn, bool is_reset, int exp, bool is_infinite) =>
            Add(fr_ap, to_ap, turn, is_reset, exp, is_infinite);

        public partial class Data
        {
            public AbilityParam mFromAp;
            public AbilityParam mToAp;

            /// <summary>Turn ends left.</summary>
            public int mTurn;

            /// <summary>When this step runs out, the whole chain ends.</summary>
            public bool mIsReset;
            /// <summary>
            /// The experience of the unit's own ability, handed from step to step so that each new
            /// ability is built with it.
            /// </summary>
            public int mExp;
            /// <summary>
            /// Tells a step for good from one that ran out, as mTurn is 0 in both.
            /// </summary>
            public bool mIsInfinite;

            public Data()
            {
            }

            public Data(AbilityParam fr_ap, AbilityParam to_ap, int turn, bool is_reset, int exp, bool is_infinite)
            {
                (mFromAp, mToAp, mExp) = (fr_ap, to_ap, exp);
                (mTurn, mIsReset, mIsInfinite) = (turn, is_reset, is_infinite);
            }
        }

        public void Clear() => mDataLists.Clear();

        public void Add(AbilityParam fr_ap, AbilityParam to_ap, int turn, bool is_reset, int exp, bool is_infinite) =>
            mDataLists.Add(new Data(fr_ap, to_ap, turn, is_reset, exp, is_infinite));

        public void RemoveLast()
        {
            if (mDataLists.Count > 0) mDataLists.RemoveAt(mDataLists.Count - 1);
        }

        public AbilityParam? GetFromAp() => mDataLists.FirstOrDefault()?.mFromAp;
        public AbilityParam? GetToAp() => mDataLists.LastOrDefault()?.mToAp;
        public int GetLastExp() => mDataLists.LastOrDefault()?.mExp ?? 0;

        /// <summary>
        /// Finds middle steps too: the chain A to B to C includes B, though only C is in effect.
        /// </summary>
        public bool IsInclude(AbilityParam ap) => mDataLists.Exists(step => step.mFromAp == ap || step.mToAp == ap);

        /// <summary>Back to where the chain began.</summary>
        public bool IsCancel(AbilityParam fr_ap, AbilityParam to_ap) => mDataLists.Count > 0 && to_ap == GetFromAp() && fr_ap == GetToAp();

        /// <summary>Back by one step.</summary>
        public bool IsBack(AbilityParam fr_ap, AbilityParam to_ap) =>
            mDataLists.Count > 1 && mDataLists[^1].mFromAp == to_ap && mDataLists[^1].mToAp == fr_ap;
    }

    /// <summary>Exchanges an ability for some turns; 0 turns mean for good.</summary>
    public bool ExecuteAbilityChange(AbilityParam? fr_ap, AbilityParam? to_ap, int turn, bool is_reset)
    {
        if (fr_ap is null || to_ap is null) return false;
        string names = $" from={fr_ap.iname} to={to_ap.iname}";
        if (fr_ap.slot == EAbilitySlot.Support || to_ap.slot == EAbilitySlot.Support)
            return Fail("アビリティ切替：サポートスキルは対象外！" + names, DebugUtility.LogError);
        if (fr_ap.slot != to_ap.slot) return Fail("アビリティ切替：スロットは同系統のみ！" + names, DebugUtility.LogError);

        bool infinite = turn == 0;
        // Stored one higher than asked, since the end of the turn in which the exchange is made is
        // counted as well: 2 becomes 3, and the step goes at the third call of
        // UpdateAbilityChange.
        int turns = infinite ? 0 : turn + 1;
        // Null when fr_ap is itself the product of an exchange; then a chain has to hold it.
        var own = mUnitData.BattleAbilitys.Find(ability => ability.AbilityID == fr_ap.iname);
        var chain = mAbilityChangeLists.Find(change => change.IsInclude(fr_ap));
        if (chain is null)
        {
            if (own is null) return Fail("アビリティ切替スキル設定不整合！" + names, DebugUtility.LogWarning);
            mAbilityChangeLists.Add(chain = new AbilityChange(fr_ap, to_ap, turns, is_reset, own.Exp, infinite));
        }
        else if (chain.IsCancel(fr_ap, to_ap) || chain.IsBack(fr_ap, to_ap))
        {
            // With the chain A to B to C, a request from C to A drops the whole chain, while C to
            // B removes the last step and leaves A to B with the turns it has left.
            if (chain.IsCancel(fr_ap, to_ap)) mAbilityChangeLists.Remove(chain);
            else chain.RemoveLast();
            RefreshBattleAbilitysAndSkills();
            return true;
        }
        else if (chain.GetToAp() == fr_ap) chain.Add(fr_ap, to_ap, turns, is_reset, chain.GetLastExp(), infinite);
        else return Fail("アビリティ切替スキル設定不整合！" + names, DebugUtility.LogWarning);

        // A later step has no own ability to ask, so the category flag falls back to false there.
        CreateAddedAbilityAndSkills(to_ap, chain.GetLastExp(), own?.IsNoneCategory ?? false);
        RefreshBattleAbilitysAndSkills();
        return true;

        // Each refusal comes before a chain is touched, so a false result leaves the exchanges as
        // they were.
        static bool Fail(string why, Action<string> log)
        {
            log(why);
            return false;
        }
    }

    /// <summary>Counts the exchanges down at the end of the unit's turn. Only steps at the end of a chain run out.</summary>
    public void UpdateAbilityChange()
    {
        bool changed = false;
        // Runs backwards because RemoveAt below shifts the later chains down.
        for (int i = mAbilityChangeLists.Count - 1; i >= 0; i--)
        {
            var steps = mAbilityChangeLists[i].mDataLists;
            // Steps covered by later ones count down too, and stop at 0.
            foreach (var step in steps)
                if (step is { mIsInfinite: false, mTurn: not 0 }) step.mTurn--;
            bool reset = false;
            // A step that ran out stays while a later one covers it. If A to B is at 0 and B to C
            // has 1 left, nothing goes; once B to C reaches 0, both are removed in this loop.
            while (steps.Count > 0 && steps[^1] is { mIsInfinite: false, mTurn: 0 } last)
            {
                steps.RemoveAt(steps.Count - 1);
                (reset, changed) = (reset | last.mIsReset, true);
            }
            // A step marked as reset takes the unfinished steps before it along, so the unit's own
            // ability returns at once.
            if (reset || steps.Count == 0) mAbilityChangeLists.RemoveAt(i);
        }
        // Counting alone needs no refresh; it runs once, after all chains, and only if a step was
        // removed.
        if (changed) RefreshBattleAbilitysAndSkills();
    }

    /// <summary>The smallest id that no ability of the unit bears.</summary>
    public long GetFreeAbilityIID()
    {
        // Ids must be unique across own and added abilities alike. With 1, 2 and 4 taken the
        // result is 3; the search starts at 1, so 0 is never given.
        var taken = mUnitData.BattleAbilitys.Concat(mAddedAbilitys).Select(static ability => ability.UniqueID).ToHashSet();
        long id = 1;
        while (taken.Contains(id)) id++;
        return id;
    }
}
