namespace VIDA;

/// <summary>A party that stands in when no player is found for a ranked match.</summary>
public class VersusRankNPCPartyParam
{
    private const string Lacking = "VersusRankNPCPartyParam : NPCのパーティデータが不足しています ";

    public int Id;
    public string Name;
    public int Lv;
    public RankMatchClass RankMatchClass;
    public int ViewPoint;

    /// <summary>It meets players with so many points, both ends included.</summary>
    public int PointMin, PointMax;
    public int Unit1Id, Unit2Id, Unit3Id;
    public bool IsConceptCardLS;
    public string AwardId;

    private Json_Unit? mLeaderUnit;
    private UnitData[]? mUnits;

    public Json_Unit? LeaderUnit => mLeaderUnit ??= Unit1Id > 0 ? VersusRankNPCUnitParam.Find(Unit1Id)?.GetJson_Unit() : null;

    /// <summary>As many as fight on the player's side.</summary>
    public UnitData[]? Units => mUnits ??= MakeUnits();

    public static void Deserialize(ref List<VersusRankNPCPartyParam> list, JSON_VersusRankNPCPartyParam[]? json)
    {
        // Without rows the caller's list stays as it is.
        if (json != null) list = QuestRows.Kept(json, static (VersusRankNPCPartyParam party, JSON_VersusRankNPCPartyParam row) => party.Deserialize(row));
    }

    public bool Deserialize(JSON_VersusRankNPCPartyParam? json)
    {
        if (json == null) return false;
        Id = json.id;
        Name = json.name;
        Lv = json.lv;
        RankMatchClass = (RankMatchClass)json.rankmatch_class;
        AwardId = json.award_id;
        (ViewPoint, PointMin, PointMax) = (json.view_point, json.point_min, json.point_max);
        Unit1Id = json.unit1_id;
        Unit2Id = json.unit2_id;
        Unit3Id = json.unit3_id;
        IsConceptCardLS = json.is_conceptcard_ls > 0;
        return true;
    }

    private UnitData[]? MakeUnits()
    {
        if (PartyUtility.LoadTeamPresets(PlayerPartyTypes.RankMatch, out int chosen) is not { Count: > 0 } teams || chosen < 0)
        {
            DebugUtility.Log("VersusRankNPCPartyParam : パーティ情報が見つかりません");
            return null;
        }
        int[] ids = [Unit1Id, Unit2Id, Unit3Id];
        // With a size of 3 each id is used once; with 4, index 3 has no id and the party fails.
        var units = new UnitData[teams[chosen].PartyData.VSWAITMEMBER_START];
        for (int i = 0; i < units.Length; i++)
        {
            if (i >= ids.Length) DebugUtility.Log($"{Lacking}index => {i}");
            // Past the third id this gives 0, which finds no unit, since Deserialize refuses unit
            // ids below 1.
            int id = ids.ElementAtOrDefault(i);
            if (id < 1) DebugUtility.Log($"{Lacking}NPC ID IS NULL party_id => {Id} / UnitIndex => {i}");
            if (VersusRankNPCUnitParam.Find(id) is not { } unit)
            {
                DebugUtility.Log($"{Lacking}NPC UNIT DATA IS NULL index => {i}");
                // One missing unit drops the whole party, so callers get a full array or null,
                // never one with gaps.
                return null;
            }
            units[i] = unit.CreateUnitData(IsConceptCardLS);
        }
        return units;
    }
}
