/*
 * Carries out changes to the field itself: finding the cell beside a teleport target, rolling for
 * new weather, laying traps, setting up breakable objects and bringing down units whose jump was
 * broken. The methods do not call one another; several serve as the working ends of the routes in
 * ExecuteSkill. They share the current map and the battle clock, whose time is stamped on weather,
 * traps and objects so that their age can be told. Missing arguments generally end a method
 * without effect.
 */
namespace VIDA;

/// <summary>Skills that change the field: teleports, weather, traps, things set up, jumps cut short.</summary>
public sealed partial class BattleCore
{
    /// <summary>The cell beside the target where a teleporting unit appears, and whether it may.</summary>
    public Grid? GetTeleportGrid(Unit? self, int gx, int gy, Unit? target, SkillData? skill, out bool is_teleport)
    {
        is_teleport = false;
        if (self is null || target is null || skill is null || CurrentMap is not { } map) return null;
        if (map[gx, gy] is not { } from || map[target.x, target.y] is not { } at) return null;
        int facing = (int)target.Direction;
        // A named side is relative to the way the target faces. Otherwise the side is worked out
        // from the cells of the target and the teleporting unit.
        var side = skill.TeleportSkillPos switch
        {
            eTeleportSkillPos.Back => Unit.ReverseDirection[facing],
            eTeleportSkillPos.Forward => Unit.ForwardDirection[facing],
            eTeleportSkillPos.Left => Unit.LeftDirection[facing],
            eTeleportSkillPos.Right => Unit.RightDirection[facing],
            _ => UnitDirectionFromGrid(at, from),
        };
        int dx = Unit.DIRECTION_OFFSETS[(int)side, 0], dy = Unit.DIRECTION_OFFSETS[(int)side, 1];
        Grid? cell = null;
        // A large target covers more than its own cell, so the search steps outward until it meets
        // one the target does not fill. A target of size 1 is settled in one step; leaving the map
        // gives null.
        for (int k = 1; k <= Math.Max(target.SizeX, target.SizeY); k++)
        {
            cell = map[at.x + dx * k, at.y + dy * k];
            if (cell is null) return null;
            if (!target.CheckCollision(cell, true)) break;
        }
        if (skill.IsTargetTeleport)
            is_teleport = Math.Abs(cell!.height - at.height) <= skill.EnableAttackGridHeight && map.CheckEnableMove(self, cell, false, false);
        return cell;
    }

    public bool ChangeWeatherForSkill(Unit? self, SkillData? skill)
    {
        if (self is null || skill is null || !WeatherData.IsAllowWeatherChange || skill.WeatherRate <= 0) return false;
        if (string.IsNullOrEmpty(skill.WeatherId) || GameManager.Instance.MasterParam.GetWeatherParam(skill.WeatherId) is null) return false;
        // The present weather's resistance lowers the rate: 80 against 30 leaves 50, which
        // succeeds on draws below 50. At 100 or more nothing is drawn, so the random sequence does
        // not move on.
        int rate = skill.WeatherRate - (WeatherData.CurrentWeatherData?.GetResistRate(mClockTimeTotal) ?? 0);
        if (rate <= 99 && DrawPercent() >= rate) return false;
        return WeatherData.ChangeWeather(skill.WeatherId, mUnits, mClockTimeTotal, CurrentRand, self, skill.Rank, skill.GetRankCap(), skill) is not null;
    }

    public void TrickCreateForSkill(Unit? self, int gx, int gy, SkillData? skill)
    {
        if (self is null || skill is null || string.IsNullOrEmpty(skill.SkillParam.TrickId)) return;
        if (GameManager.Instance.MasterParam.GetTrickParam(skill.SkillParam.TrickId) is null || CurrentMap is not { } map) return;
        GridMap<bool> cells;
        // An area skill covers its whole scope around the aimed cell; any other marks that one
        // cell alone.
        if (skill.IsAreaSkill()) cells = CreateScopeGridMap(self, self.x, self.y, gx, gy, skill);
        else (cells = NewMap()).set(gx, gy, true);
        // With GridNoUnit, occupied cells are left out one by one while the rest of the area still
        // gets its trap.
        for (int x = 0; x < map.Width; x++)
            for (int y = 0; y < map.Height; y++)
                if (cells.get(x, y) && (skill.SkillParam.TrickSetType != eTrickSetType.GridNoUnit || !IsTrickExistUnit(x, y)))
                    TrickData.EntryEffect(skill.SkillParam.TrickId, x, y, null, self, mClockTimeTotal, skill.Rank, skill.GetRankCap());
    }

    public Unit? BreakObjCreate(string bo_id, int gx, int gy, Unit? self = null, LogSkill? log = null, int owner_index = 0)
    {
        var param = GameManager.Instance.MasterParam.GetBreakObjParam(bo_id);
        if (DownloadUtility.CreateBreakObjNPC(param, gx, gy) is not { } setting) return null;
        var unit = new Unit();
        if (!unit.Setup(null, setting))
        {
            DebugErr("BreakObjCreateForSkill: enemy unit setup failed");
            return unit;
        }
        unit.SetUnitFlag(EUnitFlag.DisableUnitChange | EUnitFlag.CreatedBreakObj, true);
        unit.SetCreateBreakObj(bo_id, mClockTimeTotal);
        Enemys!.Add(unit);
        mAllUnits.Add(unit);
        mUnits.Add(unit);
        // Auto borrows the direction of whoever set the object up; without such a unit the setting
        // is kept as it is.
        unit.Direction = param!.AppearDir == EUnitDirection.Auto && self is not null ? self.Direction : param.AppearDir;
        if (GetCorrectDuplicatePosition(unit) is { } cell) (unit.x, unit.y) = (cell.x, cell.y);
        unit.OwnerPlayerIndex = owner_index;
        unit.SetUnitFlag(EUnitFlag.Entried, true);
        if (self is not null) log?.SetSkillTarget(self, unit);
        return unit;
    }

    /// <summary>Lets a unit fall whose jump was broken off.</summary>
    public void SetJumpCancelLog(Unit? jump_unit, List<Unit>? req_gimmick_unit_lists)
    {
        if (jump_unit is null || req_gimmick_unit_lists is null) return;
        // Units that fall one after another share the last record if it plays the damage motion.
        // Otherwise a new record is opened, so a fall without motion is not joined by later ones.
        var log = Logs.Last is LogFall { mIsPlayDamageMotion: true } falling ? falling : Log<LogFall>();
        var landing = GetCorrectDuplicatePosition(jump_unit);
        log.Add(jump_unit, landing);
        if (!jump_unit.IsJumpBreakNoMotionCondition()) log.mIsPlayDamageMotion = true;
        // With no free cell the fall is logged all the same, but the unit keeps its position and
        // is not handed to the caller's list.
        if (landing is null) return;
        (jump_unit.x, jump_unit.y) = (landing.x, landing.y);
        req_gimmick_unit_lists.Add(jump_unit);
    }
}
