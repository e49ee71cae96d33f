namespace VIDA;

/// <summary>A battle on disk, to go on with after the program was closed.</summary>
public static class BattleSuspend
{
    /// <summary>False without a running battle scene, which holds a part of what is kept.</summary>
    public static bool SaveData() => SceneBattle.Instance.OrNull() is null ? false : throw new NotImplementedException();
    public static bool LoadData() => throw new NotImplementedException();
    public static bool RemoveData() => throw new NotImplementedException();
    public static bool IsExistData() => throw new NotImplementedException();
}
