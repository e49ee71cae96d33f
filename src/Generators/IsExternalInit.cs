#pragma warning disable IDE0130 // the compiler looks for it there
namespace System.Runtime.CompilerServices
{
    /// <summary>Lets this old target have records.</summary>
    internal static class IsExternalInit
    {
    }
}
