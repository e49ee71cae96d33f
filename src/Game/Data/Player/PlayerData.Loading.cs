using System.Globalization;
using Jx;
using static VIDA.EditorPlayerPrefs;

namespace VIDA;

// Reading back what was written down. In the game the store is empty, which leaves a player without units or items.
public partial class PlayerData
{
    public void LoadPlayerPrefs()
    {
        Load("Gold", ref mGold);
        Load("PaidCoin", ref mPaidCoin);
        Load("FreeCoin", ref mFreeCoin);
        Load("ComCoin", ref mComCoin);
        Load("TourCoin", ref mTourCoin);
        Load("ArenaCoin", ref mArenaCoin);
        Load("MultiCoin", ref mMultiCoin);
        Load("PiecePoint", ref mPiecePoint);
        Load("PlayerExp", ref mExp);
        if (string.IsNullOrEmpty(mCuid))
        {
            (mCuid, mName, mLv) = ("1", "ORVANE", CalcLevel());
            UpdateUnlocks();
        }
        foreach (var (key, counter) in SavedCounters)
        {
            Load(key, ref counter.val);
            if (long.TryParse(GetString(key + "At"), CultureInfo.InvariantCulture, out long at)) counter.at = at;
        }
        LoadLimits();
        for (int m = 0; m < GetInt("ARTI_NUM"); m++)
            if (GetString($"ARTI_{m}") is { Length: > 0 } text) AddArtifact(NewArtifact(JSONParser.parseJSONObject<Json_Artifact>(text)));
        LoadUnits();
        foreach (var (p, party) in mPartys.Index())
        {
            int places = new PartyData((PlayerPartyTypes)p).MAX_UNIT;
            party.Deserialize(new Json_Party { units = [.. Enumerable.Range(0, places).Select(i => (long)GetInt($"Hensei{p}_UNIT{i}_ID"))] });
        }
        LoadItems();

        static void Load(string key, ref int value)
        {
            if (HasKey(key)) value = GetInt(key);
        }
    }

    private void LoadLimits()
    {
        if (Master.GetPlayerParam(mLv) is { } level) (mUnitCap, mStamina.valMax) = (level.ucap, level.pt);
        (mStamina.valRecover, mStamina.interval) = (Fix.StaminaRecoveryVal, Fix.StaminaRecoverySec);
        (mCaveStamina.valMax, mCaveStamina.valRecover, mCaveStamina.interval) = (Fix.CaveStaminaMax, Fix.CaveStaminaRecoveryVal, Fix.CaveStaminaRecoverySec);
        (mAbilityRankUpCount.valMax, mAbilityRankUpCount.valRecover, mAbilityRankUpCount.interval) =
            (Fix.AbilityRankUpCountMax, Fix.AbilityRankUpCountRecoveryVal, Fix.AbilityRankUpCountRecoverySec);
    }

    private void LoadUnits()
    {
        mUnits ??= new List<UnitData>(mUnitCap);
        ClearUnits();
        for (int n = 0; n < GetInt("UnitNum"); n++)
        {
            try
            {
                GainUnit(LoadUnit($"Unit{n}_"));
            }
            catch (Exception e)
            {
                DebugUtility.LogException(e);
            }
        }
    }

    private UnitData LoadUnit(string key)
    {
        var unit = new UnitData();
        unit.Deserialize(new Json_Unit
        {
            iname = GetString(key + "Iname")!,
            iid = GetInt(key + "Iid"),
            exp = GetInt(key + "Exp"),
            plus = GetInt(key + "Plus"),
            rare = GetInt(key + "Rarity"),
            jobs = [.. Named(key + "Job", MAX_JOB).Select(LoadJob)],
            select = new Json_UnitSelectable { job = GetInt(key + "Select_Job") },
        });
        foreach (var (j, job) in (unit.Jobs ?? []).Index())
        {
            for (int k = 0; k < job?.Artifacts.Length; k++)
            {
                if (FindArtifactByUniqueID(GetInt($"{key}Job{j}_Artifact{k}_Iid")) is not { ArtifactParam: { } param } owned) continue;

                // What is worn comes back at its best, so that a tool can try a unit's limits.
                int exp = ArtifactData.StaticCalcExpFromLevel(Master.GetRarityParam(param.raremax)!.ArtifactLvCap);
                unit.SetEquipArtifactData(j, k, NewArtifact(new Json_Artifact { iid = owned.UniqueID, iname = param.iname, rare = param.raremax, exp = exp }));
            }
        }
        return unit;
    }

    private static Json_Job LoadJob(string key)
    {
        Json_Ability[] abilities =
        [
            .. Named(key + "Ability", SavedAbilities)
                .Select(static at => new Json_Ability { iname = GetString(at + "Iname")!, iid = GetInt(at + "Iid"), exp = GetInt(at + "Exp") })
                .DistinctBy(static ability => ability.iname),
        ];
        return new Json_Job
        {
            iname = GetString(key + "Iname")!,
            iid = GetInt(key + "Iid"),
            rank = GetInt(key + "Rank"),
            equips =
            [
                .. Enumerable.Range(0, SavedEquips).Select(e => $"{key}Equip{e}_")
                    .Select(static at => new Json_Equip { iname = GetString(at + "Iname")!, iid = GetInt(at + "Iid"), exp = GetInt(at + "Exp") }),
            ],
            abils = abilities.Length > 0 ? abilities : null!,
            select = new Json_JobSelectable { abils = [.. Enumerable.Range(0, SavedAbilitySlots).Select(s => (long)GetInt($"{key}Select_Ability{s}"))] },
        };
    }

    private void LoadItems()
    {
        EngineLog.Info("LoadPlayerPrefs Items");
        mItems ??= [];
        ClearItems();
        foreach (string key in Named("Item", GetInt("ItemNum")))
        {
            var json = new Json_Item { iname = GetString(key + "Iname")!, iid = GetInt(key + "Iid"), num = GetInt(key + "Num") };
            if (Master.GetItemParam(json.iname, false) == null)
            {
                DebugUtility.Log($"存在しないアイテム[{json.iname}]が指定された");
                continue;
            }
            var item = new ItemData();
            item.Deserialize(json);
            mItems.Add(item);
            mID2ItemData[json.iname] = item;
        }
    }

    /// <summary>The beginnings of the keys of those numbered things that have a name.</summary>
    private static IEnumerable<string> Named(string kind, int count) =>
        Enumerable.Range(0, count).Select(i => $"{kind}{i}_").Where(static key => !string.IsNullOrEmpty(GetString(key + "Iname")));

    private static ArtifactData NewArtifact(Json_Artifact json)
    {
        var artifact = new ArtifactData();
        artifact.Deserialize(json);
        return artifact;
    }
}
