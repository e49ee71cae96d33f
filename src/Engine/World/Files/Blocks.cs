/*
 * Writes lists of unmanaged values as a count followed by their raw memory, and reads them back in
 * the same form. The size and field order of T are therefore part of the file format. A file class
 * calls Open first and then reads in exactly the order of writing.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Lists of plain values in binary files: their number, then their bytes.</summary>
internal static class Blocks
{
    public static void WriteList<T>(this BinaryWriter to, ReadOnlySpan<T> values) where T : unmanaged
    {
        to.Write7BitEncodedInt(values.Length);
        to.Write(MemoryMarshal.AsBytes(values));
    }

    public static T[] ReadList<T>(this BinaryReader from) where T : unmanaged
    {
        int count = from.Read7BitEncodedInt();
        long left = from.BaseStream.Length - from.BaseStream.Position;
        // Checked before the array is made, so that a broken count can't ask for a huge one. The
        // product is taken as a long because it could overflow an int.
        if (count < 0 || (long)count * Unsafe.SizeOf<T>() > left) throw new InvalidDataException("The file ends too early.");
        var values = new T[count];
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }

    /// <summary>Opens a file whose first number says its kind and version.</summary>
    public static BinaryReader Open(byte[] bytes, int kind)
    {
        var from = new BinaryReader(new MemoryStream(bytes));
        // A match leaves the reader just behind these four bytes, at the start of the content.
        if (bytes.Length < 4 || from.ReadInt32() != kind) throw new InvalidDataException("The file is of another kind, or was made by another version of the game.");
        return from;
    }
}
