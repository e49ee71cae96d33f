/*
 * Keeps the restore point in a static field, which outlives any one HomeWindow.
 */
namespace VIDA;

public partial class HomeWindow
{
    private static RestorePoints mRestorePoint;

    public static RestorePoints GetRestorePoint() => mRestorePoint;
    public static void SetRestorePoint(RestorePoints restorePoint) => mRestorePoint = restorePoint;
}
