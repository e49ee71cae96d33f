/*
 * Fills the parts of store that join one table with another: items made from units, job sets
 * listed per unit, trophies tied to categories, skins that cards bring to units. The steps look
 * records up in what is already filled, so they must run after the tables they read; AddCardSkins,
 * for one, needs cards, conditions, unit groups and units. FillMissions keeps its own order, from
 * categories to trophies, then FillChallenges, then CreateTrophyDict over the joined list.
 */
namespace VIDA;

// What follows from several tables together.
internal sealed partial class MasterFill
{
    /// <summary>A unit with shards counts as an item too, so that shops and rewards can show it.</summary>
    private void AddUnitItems()
    {
        foreach (var unit in store.mUnitDictionary?.Values ?? Enumerable.Empty<UnitParam>())
        {
            // The icon comes from the item of the unit's piece, so a unit whose piece is unknown
            // gets no item. The unit's iname must still be free among the items, because Add
            // throws on a taken key.
            if (string.IsNullOrEmpty(unit.piece) || !store.mItemDictionary!.TryGetValue(unit.piece, out var piece)) continue;
            store.mItemDictionary.Add(unit.iname, new ItemParam
            {
                iname = unit.iname, name = unit.name, icon = piece.icon, type = EItemType.Unit, cap = 999,
            });
        }
    }

    private void AddClassChange(JobSetParam set)
    {
        // The list made for a unit's first set is also given to the unit itself. Both hold the
        // same list, so a set added later shows up in both.
        if (!store.mJobsetTargetDictionary!.TryGetValue(set.target_unit, out var sets))
        {
            store.mJobsetTargetDictionary[set.target_unit] = sets = new List<JobSetParam>(3);
            store.GetUnitParam(set.target_unit).mClassChangeJobSetCache = sets;
        }
        sets.Add(set);
    }

    private void FillMissions()
    {
        Accept(ref store.mTrophyCategory, json.TrophyCategory, (TrophyCategoryParam param, JSON_TrophyCategoryParam row) =>
            language == null ? param.Deserialize(row) : param.Deserialize(language, row));
        // TryAdd keeps the first category of a hash code. Without a category table this index
        // stays empty, and the trophies are then skipped altogether.
        var categories = new Dictionary<int, TrophyCategoryParam>();
        if (json.TrophyCategory != null)
            foreach (var category in store.mTrophyCategory!) categories.TryAdd(category.hash_code, category);

        if (categories.Count > 0)
        {
            Accept(ref store.mTrophy, json.Trophy, (TrophyParam trophy, JSON_TrophyParam row) =>
            {
                if (!(language == null ? trophy.Deserialize(row) : trophy.Deserialize(language, row))) return false;
                trophy.CategoryParam = categories.GetValueOrDefault(trophy.category_hash_code);
                // A missing category is logged for localised data only and does not refuse the
                // trophy; the time in mDeserializeTime decides that.
                if (trophy.CategoryParam == null && language != null) DebugUtility.LogError(trophy.iname + " => 親カテゴリが未設定 or 入力ミス");
                return trophy.IsPlanningToUse(store.mDeserializeTime);
            });
            if (json.Trophy != null) store.mTrophyInameDict = [];
            foreach (var trophy in store.mTrophy ?? []) store.mTrophyInameDict!.TryAdd(trophy.iname, trophy);
        }
        FillChallenges();
        CreateTrophyDict();
    }

    private void FillChallenges()
    {
        Accept(ref store.mChallengeCategory, json.ChallengeCategory, (param, row) => param.Deserialize(row));
        var categories = new Dictionary<string, ChallengeCategoryParam>();
        if (json.ChallengeCategory != null)
            foreach (var category in store.mChallengeCategory!) categories[category.iname] = category;

        Accept(ref store.mChallenge, json.Challenge, (TrophyParam challenge, JSON_TrophyParam row) =>
        {
            if (!(language == null ? challenge.Deserialize(row) : challenge.Deserialize(language, row))) return false;
            // A null key would make the lookup throw, so a challenge without a category is sorted
            // out first.
            challenge.ChallengeCategoryParam = challenge.Category == null ? null : categories.GetValueOrDefault(challenge.Category);
            challenge.Challenge = 1;
            return true;
        });
        if (json.Challenge == null) return;
        // With 3 trophies and 2 challenges the list holds 5, trophies first. TryAdd then leaves a
        // shared name with the trophy.
        store.mTrophy = [.. store.mTrophy ?? [], .. store.mChallenge!];
        store.mTrophyInameDict ??= [];
        foreach (var challenge in store.mChallenge!) store.mTrophyInameDict.TryAdd(challenge.iname, challenge);
    }

    /// <summary>Deeds are counted by kind, so every kind knows its objectives.</summary>
    private void CreateTrophyDict()
    {
        if (store.mTrophy == null) return;
        var byType = store.mTrophy.SelectMany(trophy => trophy.Objectives).ToLookup(objective => objective.type);
        // A kind without objectives gets an empty array, so a lookup by any defined kind succeeds.
        // Two enum members of the same value would make ToDictionary throw.
        store.mTrophyDict = Enum.GetValues<TrophyConditionTypes>().ToDictionary(type => type, type => byType[type].ToArray());
    }

    private void FillCardLevels()
    {
        if (Of(json.ConceptCardLvTbl1) is not { Length: > 0 } first) return;
        int[][] rows =
        [
            first, json.ConceptCardLvTbl2, json.ConceptCardLvTbl3, json.ConceptCardLvTbl4, json.ConceptCardLvTbl5,
            json.ConceptCardLvTbl6,
        ];
        // The first table sets the width for all six. The others must be present and no longer
        // than it; a shorter one leaves zeros at the end of its row.
        store.mConceptCardLvTbl = new int[rows.Length, first.Length];
        for (int rarity = 0; rarity < rows.Length; rarity++)
            for (int i = 0; i < rows[rarity].Length; i++)
                store.mConceptCardLvTbl[rarity, i] = rows[rarity][i];
    }

    private void FillDerivations()
    {
        if (Of(json.SkillAbilityDerive) is not { Length: > 0 } rows) return;
        store.mSkillAbilityDeriveParam = [.. rows.Select((row, i) =>
        {
            var param = new SkillAbilityDeriveParam(i);
            param.Deserialize(row, store);
            return param;
        })];
        // This needs a second pass: the search for additional params goes through the store, which
        // has the whole array only now.
        foreach (var param in store.mSkillAbilityDeriveParam)
        {
            var data = new SkillAbilityDeriveData();
            data.Setup(param, store.FindAditionalSkillAbilityDeriveParam(param));
            store.mSkillAbilityDerives.Add(data);
        }
    }

    private void FillHighlights()
    {
        var gifts = new Dictionary<string, HighlightGift>();
        foreach (var row in Each(Of(json.HighlightGift) ?? []))
            gifts[row.iname] = New(row, (HighlightGift gift, JSON_HighlightGift source) => gift.Deserialize(source));
        MasterRows.ToArray(ref store.mHighlightParam, Of(json.Highlight), (HighlightParam param, JSON_HighlightParam row) =>
        {
            param.Deserialze(row);
            // A highlight that names no gift, or an unknown one, is left with null.
            param.gift = row.gift == null ? null : gifts.GetValueOrDefault(row.gift);
        });
    }

    /// <summary>A card can bring a skin for one unit: the first of the group that it suits.</summary>
    private void AddCardSkins()
    {
        var skins = new Dictionary<UnitParam, List<string>>();
        foreach (var effect in (store.mConceptCard ?? []).SelectMany(card => card.effects ?? []))
        {
            if (effect.skin == null || store.GetConceptCardConditions(effect.cnds_iname) is not { } conditions ||
                store.GetUnitGroup(conditions.unit_group)?.units is not { Length: > 0 } units ||
                !store.mUnitDictionary!.TryGetValue(units[0], out var unit)) continue;
            // Each list starts from the skins the unit already has, so several cards can add to
            // one unit and the arrays are written back once, at the end.
            if (!skins.TryGetValue(unit, out var list)) skins[unit] = list = [.. unit.skins ?? []];
            list.Add(effect.skin);
        }
        foreach (var (unit, list) in skins) unit.skins = [.. list];
    }
}
