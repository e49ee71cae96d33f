namespace VIDA;

/// <summary>A battle on disk, to go on with after the program was closed. Nothing is kept yet.</summary>
public static class BattleSuspend
{
    public static bool SaveData() => false;
    public static bool LoadData() => false;
    public static bool RemoveData() => false;
    public static bool IsExistData() => false;
}
