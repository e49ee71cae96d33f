using System.Text.Json.Serialization;

namespace VIDA;

/// <summary>How <see cref="BattleSuspend"/> writes and reads its file. Made by the compiler, since the first turn of a battle must not wait for it.</summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(BattleSuspend.Data))]
[JsonSerializable(typeof(BattleSuspend.Data.UnitInfo.AbilChg.Data), TypeInfoPropertyName = "ChangedAbility")]
internal sealed partial class SuspendFormat : JsonSerializerContext;
