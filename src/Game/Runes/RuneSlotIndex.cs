namespace VIDA;

/// <summary>A rune slot of a unit, counted from 0, or all of them. Transfer records count from 1.</summary>
public readonly partial struct RuneSlotIndex
{
    public const byte All = 255;
    public const byte Min = 0;
    public const byte Max = 5;
    public const int MaxCount = 6;

    private readonly byte value;

    public RuneSlotIndex(byte value)
    {
        if (value is All or <= Max)
        {
            this.value = value;
            return;
        }
        DebugUtility.LogError($"適正でないスロット番号「value={value}」が設定されようとしています");
    }

    public static implicit operator byte(RuneSlotIndex index) => index.value;

    public static implicit operator RuneSlotIndex(byte value) => new(value);

    public static RuneSlotIndex CreateSlotToIndex(int slot) => new((byte)(slot - 1));

    public static int IndexToSlot(RuneSlotIndex index) => index.value + 1;
}
