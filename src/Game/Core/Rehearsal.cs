using System.Runtime.CompilerServices;

namespace VIDA;

/// <summary>Goes ahead, on another thread, through what the first battle would have to wait for: learning how its kinds and records are built.</summary>
internal static class Rehearsal
{
    public static void Run()
    {
        RecordJson.Read<Json_Unit>(RecordJson.Write(new Json_Unit()));
        RuntimeHelpers.RunClassConstructor(typeof(BattleKind).TypeHandle);
    }
}
