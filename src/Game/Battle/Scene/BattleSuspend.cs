namespace VIDA;

/// <summary>A battle on disk, to go on with after the program was closed.</summary>
public static class BattleSuspend
{
    public static bool SaveData() => throw new NotImplementedException();
    public static bool LoadData() => throw new NotImplementedException();
    public static bool RemoveData() => throw new NotImplementedException();
    public static bool IsExistData() => throw new NotImplementedException();
}
