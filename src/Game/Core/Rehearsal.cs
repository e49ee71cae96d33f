using System.Runtime.CompilerServices;
using System.Text.Json;
using VIDA.Formatters;
using Vrn.DOM.MiniJSON;

namespace VIDA;

/// <summary>Goes ahead, on another thread, through what a frame would have to wait for the first time: learning how kinds and records are built.</summary>
public static class Rehearsal
{
    /// <summary>What the first scenes need. The server and the window take longer to start.</summary>
    public static void Begin()
    {
        Task.Run(static () =>
        {
            RuntimeHelpers.RunClassConstructor(typeof(ResolverChain).TypeHandle);
            _ = new PlayerData();
            _ = new MasterParam();
        });
        Task.Run(static () =>
        {
            _ = GameUtility.Config_InternalGameplayUlmy.Value; // reads the settings
            foreach (var manager in SystemInstance.SYSTEM_INSTANCE) TypeModel.Of(manager);
            _ = Resources.LoadAsync("NetworkErrorHandler", typeof(GameObject));
        });
        Task.Run(static () =>
        {
            var facts = new Dictionary<string, JsonElement> { ["a"] = JsonSerializer.SerializeToElement<object>("b") };
            JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(JsonSerializer.SerializeToUtf8Bytes(facts));
            Json.Serialize(new Dictionary<string, object?> { ["a"] = "b" });
            GameParameter.Fills(default); // makes the table of all values
        });
    }

    /// <summary>What the first button at the title and the first battle need.</summary>
    internal static void Run()
    {
        MySound.ReadEffectsAhead();
        RecordJson.Read<Json_Unit>(RecordJson.Write(new Json_Unit()));
        RuntimeHelpers.RunClassConstructor(typeof(BattleKind).TypeHandle);
        BattleSuspend.Rehearse();
        FirstThoughts.Translate(typeof(TargetCamera));
    }
}
