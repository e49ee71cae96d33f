using System.Diagnostics.Tracing;
using System.Reflection;
using System.Reflection.Emit;

namespace Tessaril;

/// <summary>
/// Notes the methods that are compiled while the game runs, and writes them as a profile for the publishing compiler, which then compiles them
/// ahead: mostly the framework's generic classes for the game's own types, reached in ways that it doesn't follow by itself.
/// </summary>
internal sealed class CompiledMethods : EventListener
{
    private const string Runtime = "Microsoft-Windows-DotNETRuntime", Loaded = "MethodLoadVerbose";
    private const int JitKeyword = 0x10;
    private const uint Dynamic = 0x1, Jitted = 0x8;

    private readonly HashSet<(ulong Id, string Class)> seen = [];

    /// <summary>The format is that of the compiler's "--mibc": an assembly whose code names the methods.</summary>
    public void Save(string path)
    {
        (ulong Id, string Class)[] all;
        lock (seen) all = [.. seen];
        var methods = all.Select(static one => Find((nint)one.Id, one.Class)).OfType<MethodBase>()
            .OrderBy(static method => $"{method.DeclaringType} {method}", StringComparer.Ordinal).ToArray();

        var assembly = new PersistedAssemblyBuilder(new AssemblyName("Methods"), typeof(object).Assembly);
        var module = assembly.DefineDynamicModule("Methods");
        var group = module.DefineGlobalMethod("Assembly_Tessaril", MethodAttributes.Public | MethodAttributes.Static, typeof(void), []);
        var list = group.GetILGenerator();
        foreach (var method in methods)
        {
            if (method is MethodInfo ordinary) list.Emit(OpCodes.Ldtoken, ordinary);
            else list.Emit(OpCodes.Ldtoken, module.GetMethodMetadataToken((ConstructorInfo)method));
            list.Emit(OpCodes.Pop);
        }
        list.Emit(OpCodes.Ret);
        var table = module.DefineGlobalMethod("AssemblyDictionary", MethodAttributes.Public | MethodAttributes.Static, typeof(void), []).GetILGenerator();
        table.Emit(OpCodes.Ldstr, "Tessaril;");
        table.Emit(OpCodes.Ldtoken, group);
        table.Emit(OpCodes.Pop);
        table.Emit(OpCodes.Ret);
        module.CreateGlobalFunctions();
        assembly.Save(path);
        Console.WriteLine($"{methods.Length} methods were compiled while the game ran.");
    }

    protected override void OnEventSourceCreated(EventSource eventSource)
    {
        if (eventSource.Name == Runtime) EnableEvents(eventSource, EventLevel.Verbose, (EventKeywords)JitKeyword);
    }

    protected override void OnEventWritten(EventWrittenEventArgs eventData)
    {
        if (eventData is not { EventName: { } name, Payload: [ulong id, _, _, _, _, uint flags, string type, ..] } || !name.StartsWith(Loaded, StringComparison.Ordinal)) return;
        if ((flags & (Jitted | Dynamic)) != Jitted) return;
        lock (seen) seen.Add((id, type));
    }

    // Several assemblies have classes of one name that their compilers made.
    private static MethodBase? Find(nint id, string type)
    {
        var handle = RuntimeMethodHandle.FromIntPtr(id);
        var assemblies = AppDomain.CurrentDomain.GetAssemblies();
        foreach (var first in assemblies)
        {
            try
            {
                var found = Type.GetType(type, static _ => null, (_, name, _) => assemblies.Prepend(first).Select(assembly => assembly.GetType(name)).FirstOrDefault(static found => found is not null));
                if (found is not null) return MethodBase.GetMethodFromHandle(handle, found.TypeHandle);
            }
            catch (ArgumentException)
            {
                // Another class of that name.
            }
        }
        return null;
    }
}
