namespace VIDA;

public sealed partial class LogSkill
{
    /// <summary>Angles and heights are kept in hundredths.</summary>
    private const int Precision = 100;

    /// <summary>Notes how a shot flies. It ends where it hits, not where it was aimed.</summary>
    [Fractions]
    public void SetShot(BattleCore.ShotTarget? shot)
    {
        if (shot?.end is not { } cell) return;
        pos = new IntVector2(cell.x, cell.y);
        (rad, height) = ((int)(shot.rad * Precision), (int)(shot.height * Precision));
    }

    public void SetCamera(int x, int y) => (camera_pos, IsSetCameraPos) = (new IntVector2(x, y), true);
}
