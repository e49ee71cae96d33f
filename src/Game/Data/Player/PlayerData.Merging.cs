namespace VIDA;

// Lists in a server's answer. What the player has already is updated in place, what is new is added; a record that fails is
// logged and left out.
public partial class PlayerData
{
    public void Deserialize(Json_Unit[]? units)
    {
        if (units == null) return;
        TakeUnits(units);
        UpdateTotalCombatPower();
    }

    /// <summary>Some of many. Whoever hands them in has the crew's strength summed once all are there.</summary>
    public void TakeUnits(Json_Unit[] units)
    {
        mUnits ??= new List<UnitData>(mUnitCap);
        foreach (var json in units)
        {
            var unit = FindUnitDataByUniqueID(json.iid);
            TriggerUnitJobMaster(json);
            if (unit == null)
            {
                unit = new UnitData();
                mUnits.Add(unit);
                mUniqueID2UnitData[json.iid] = unit;
            }
            if (Guarded(() => unit.Deserialize(json))) continue;
            mUnits.Remove(unit);
            mUniqueID2UnitData.Remove(json.iid);
        }
    }

    public void UpdateTotalCombatPower() => combatPowerData.UpdateCombatPower(mUnits?.Where(unit => !unit.IsRental));

    public void Deserialize(Json_Item[]? items)
    {
        if (items == null) return;
        mItems ??= new List<ItemData>(items.Length);
        foreach (var json in items)
        {
            var item = FindByItemID(json.iname);
            bool isNew = item == null;
            if (item == null)
            {
                item = new ItemData { IsNew = true };
                mItems.Add(item);
                mID2ItemData[json.iname] = item;
            }
            else
            {
                Spent(json.iname, item.NumNonCap, json.num);
            }
            if (!Guarded(() => item.Deserialize(json)))
            {
                mItems.Remove(item);
                mID2ItemData.Remove(json.iname);
            }
            else if (isNew && item.ItemType == EItemType.UnitSkin)
            {
                item.IsNewSkin = true;
            }
        }
        UpdateInventory();
    }

    /// <summary>Unless only differences come, what the answer doesn't list is gone.</summary>
    public void Deserialize(Json_Artifact[]? json, bool differenceUpdate = false)
    {
        if (json == null)
        {
            ClearArtifacts();
            return;
        }
        foreach (var source in json)
        {
            var known = FindArtifactByUniqueID(source.iid);
            if (known != null) RemoveArtifactNumByRarity(known);
            var artifact = known ?? new ArtifactData();
            if (!Guarded(() => artifact.Deserialize(source)) || artifact.ArtifactParam is null) continue; // another version may know it
            if (known == null) mArtifacts.Add(artifact);
            AddArtifaceNumByRarity(artifact);
        }
        if (differenceUpdate) return;
        var listed = json.Select(source => source.iid).ToHashSet();
        foreach (var artifact in mArtifacts.FindAll(artifact => !listed.Contains(artifact.UniqueID))) RemoveArtifact(artifact);
    }

    public void Deserialize(JSON_ConceptCard json)
    {
        var card = FindConceptCardByUniqueID(json.iid);
        card?.Deserialize(json);
        UnitData[] wearers = [.. (mUnits ?? []).Where(unit => unit.IsEquipConceptCard(json.iid))]; // whoever loses it has to hear of it, too
        PutCard(json.iid, card);
        foreach (var wearer in wearers) wearer.UpdateConceptCardChanged();
    }

    /// <summary>Cards that the player has already keep their data.</summary>
    public void Deserialize(JSON_ConceptCard[]? concept_cards, bool is_data_override = true)
    {
        if (concept_cards is not { Length: > 0 })
        {
            if (!is_data_override) return;
            mConceptCards.Clear();
            mConceptCardNum.Clear();
            return;
        }
        var known = mConceptCards.ToDictionary(static card => card.UniqueID);
        foreach (var json in concept_cards)
        {
            if (!known.TryGetValue(json.iid, out var card))
            {
                card = new ConceptCardData();
                if (!Guarded(() => card.Deserialize(json))) continue;
                mConceptCards.Add(card);
                known.Add(json.iid, card);
            }
            PutCard(json.iid, card);
        }
        if (is_data_override)
        {
            var listed = concept_cards.Select(json => json.iid).ToHashSet();
            foreach (var card in mConceptCards.FindAll(card => !listed.Contains(card.UniqueID)))
            {
                PutCard(card.UniqueID, null);
                mConceptCards.Remove(card);
            }
        }
        UpdateConceptCardNum();
    }

    public void Deserialize(JSON_ConceptCardMaterial[]? concept_card_materials, bool is_data_override = true)
    {
        if (concept_card_materials == null && !is_data_override) return;
        mConceptCardExpMaterials.Clear();
        mConceptCardTrustMaterials.Clear();
        foreach (var json in concept_card_materials ?? [])
        {
            var material = new ConceptCardMaterialData();
            if (material.Deserialize(json)) MaterialsOf(material.Param?.type)?.Add(material);
        }
    }

    /// <summary>Cards whose picture units can wear.</summary>
    public void Deserialize(string[]? skin_concept_cards)
    {
        mSkinConceptCards.Clear();
        foreach (string iname in skin_concept_cards ?? [])
        {
            var skin = new SkinConceptCardData();
            if (skin.Deserialize(iname)) mSkinConceptCards.Add(skin);
        }
    }

    /// <summary>Progress as the server counts it. With <paramref name="resendData"/>, it is told what was taken over.</summary>
    public bool Deserialize(Json_Trophy[]? json, bool resendData)
    {
        if (json is not { Length: > 0 }) return true;
        foreach (var source in json)
        {
            foreach (var objective in ObjectivesOf((TrophyConditionTypes)source.type, objective => objective.Param.iname == source.iname))
            {
                var state = mTrophyData.GetTrophyCounter(objective.Param);
                if (state.Count.Length == 0) continue;
                state.Count[0] = source.current_prog;
                if (resendData) state.IsDirty = true;
            }
        }
        if (resendData) SetTrophySyncNow();
        return false;
    }

    public void Deserialize(Json_Skin[]? skins)
    {
        mSkins.Clear();
        mSkins.AddRange((skins ?? []).Select(skin => skin.iname).Where(iname => !string.IsNullOrEmpty(iname)));
    }

    public void Deserialize(ReqGetRune.Response json, bool is_data_override = true)
    {
        Deserialize(json.runes, is_data_override);
        Deserialize(json.rune_enforce_gauge);
        SetRuneStorageNum(json.rune_storage);
    }

    /// <summary>Runes that the answer doesn't list stay, unless it lists none at all.</summary>
    public void Deserialize(Json_RuneData[]? runes, bool is_data_override = true)
    {
        if (is_data_override && runes is not { Length: > 0 }) mRunes.Clear();
        foreach (var rune in runes ?? []) Deserialize(rune);
    }

    public void Deserialize(Json_RuneData json)
    {
        if (FindRuneByUniqueID(json.iid) is not { } rune)
        {
            rune = new RuneData();
            if (Guarded(() => rune.Deserialize(json))) mRunes[rune.UniqueID] = rune;
            return;
        }
        if (!Guarded(() => rune.Deserialize(json)) || FindUnitDataByUniqueID(json.unit_id) is not { } wearer) return;
        int slot = Array.FindIndex(wearer.EquipRunes, worn => worn?.UniqueID == rune.UniqueID);
        if (slot >= 0) wearer.EquipRunes[slot] = rune;
        wearer.UpdateRuneChanged();
    }

    public void Deserialize(Json_RuneEnforceGaugeData[]? json)
    {
        foreach (var source in json ?? [])
        {
            var gauge = mRuneEnforceGauge.Find(known => known.rare == source.rare);
            if (gauge == null) mRuneEnforceGauge.Add(gauge = new RuneEnforceGaugeData { rare = (byte)source.rare });
            gauge.val = (byte)source.val;
        }
    }

    public void Deserialize(ReqRuneStorageAdd.Response json) => SetRuneStorageNum(json.rune_storage);

    public void Deserialize(ReqRuneFavorite.Response json)
    {
        if (FindRuneByUniqueID(json.rune.iid) is { } rune) rune.favorite = json.rune.favorite != 0;
    }

    /// <summary>Skills that the player told units not to use.</summary>
    public bool Deserialize(Json_InvalidSkill[]? json, int apply_type = 0)
    {
        if (json is not { Length: > 0 }) return false;
        foreach (var source in json)
        {
            if (source.iid <= 0 || source.invalid_skills == null || FindUnitDataByUniqueID(source.iid) is not { } unit) continue;
            unit.InvalidSkill.Deserialize(source.invalid_skills);
            if (apply_type != 0) UnitOverWriteUtility.UpdateInvalidSkillOverWriteData(unit, (EInvalidSkillApplyType)apply_type);
        }
        return true;
    }

    public bool Deserialize(Json_BondData[]? json, bool is_refresh = false)
    {
        if (json == null) return false;
        mBondDatas = [.. json.Select(source => MasterRows.One(source, (BondData bond, Json_BondData row) => bond.Deserialize(row)))];
        if (is_refresh)
            foreach (var group in Master.BondGroupParams ?? []) group.Refresh();
        return true;
    }

    public void Deserialize(JSON_StoryExChallengeCount? json) => mStoryExChallengeCountData.Deserialize(json);

    public void Deserialize(Json_ExpansionPurchase[]? json)
    {
        mExpansions.Clear();
        foreach (var source in json ?? [])
        {
            var owned = new ExpansionPurchaseData();
            owned.Deserialize(source);
            mExpansions.Add(owned);
        }
    }

    public void Deserialize(Json_Party[]? parties)
    {
        foreach (var party in mPartys) party.Reset();
        if (parties == null) throw new InvalidJSONException();
        for (int i = 0; i < parties.Length; i++)
        {
            if (parties[i] == null) continue;
            int type = string.IsNullOrEmpty(parties[i].ptype) ? i : (int)PartyData.GetPartyTypeFromString(parties[i].ptype);
            mPartys[type].Deserialize(parties[i]);
            KeepFirstTeams(mPartys[type], parties[i].formed != 0);
        }
        PlayerPrefsUtility.Save();
    }

    // On a new device, party screens begin with what the server knows, and so they do until the player forms a team.
    internal static void KeepFirstTeams(PartyData party, bool isFormed)
    {
        if (party.PartyType is PlayerPartyTypes.Support or PlayerPartyTypes.Adventure or PlayerPartyTypes.GuildTraining) return;
        var type = party.PartyType.ToEditPartyType();
        var kept = PartyUtility.LoadTeamPresets(type, out int last);
        if (kept != null && (isFormed || !kept.TrueForAll(team => team.Units.SequenceEqual(kept[0].Units)))) return;
        var teams = Enumerable.Range(0, type.GetMaxTeamCount()).Select(i => new PartyEditData(kept?.ElementAtOrDefault(i)?.Name ?? PartyUtility.CreateDefaultPartyNameFromIndex(i), party));
        PartyUtility.SaveTeamPresets(type, Math.Max(last, 0), [.. teams], false, isSave: false);
    }

    /// <summary>Counts jobs that were learnt to the end with all their equipment.</summary>
    private void TriggerUnitJobMaster(Json_Unit json)
    {
        foreach (var job in json.jobs ?? [])
        {
            if (job.rank < 11 || job.equips is not { Length: >= 6 } equips || !equips.Take(6).All(equip => equip is { iid: not 0 })) continue;
            foreach (var objective in Master.GetTrophiesOfType(TrophyConditionTypes.job_mastered).Reverse())
                if (objective.sval is { Count: >= 2 } names && names[0] == json.iname && names[1] == job.iname)
                    mTrophyData.SetTrophyCounter(objective, 1);
        }
    }

    private static bool Guarded(Action apply)
    {
        try
        {
            apply();
            return true;
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return false;
        }
    }
}
