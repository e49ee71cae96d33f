/*
 * Finds public methods without a caller by sorting methods into families and marking whole
 * families as called. Families links overrides and kept interface members to one root, and Find
 * gathers the roots reached by code, by the platform, by stored calls and by animation clips. Only
 * a root that is in none of these sets and bears no sought mark is reported, so a family gives at
 * most one finding. Sets of called methods must therefore hold roots, which is why keys pass
 * through Families.Of.
 */
using System.Reflection;

namespace Content.Checks.LooseEnds;

/// <summary>
/// Public operations that nothing calls. One that overrides another or keeps an interface's promise is one with it: a call to any of
/// them counts for all.
/// </summary>
internal static class IdleOperations
{
    public static IEnumerable<LooseEnd> Find(GameParts parts)
    {
        var families = new Families(parts.Code);
        // Each read of this property builds a new set, so Find may add to it without changing the
        // families.
        var called = families.CalledFromOutside;
        called.UnionWith(families.CalledBy(parts.Users));
        var shown = families.CalledBy(parts.GalleryCode).ToHashSet();
        // A stored call has only a name, so all overloads along the target's line count as called.
        // "Volume" also reaches the setter "set_Volume".
        foreach (var call in parts.Calls.Where(static call => call.Target is not null))
            called.UnionWith(parts.Code.Line(parts.Code.Find(call.Target!.GetType())!).SelectMany(static t => t.Methods)
                .Where(method => method.Name == call.Method || method.Name == "set_" + call.Method).Select(method => families.Of(method.Key)!));
        foreach (var (owner, name) in CalledByClips(parts))
            called.UnionWith(parts.Code.Line(owner).SelectMany(static t => t.Methods).Where(method => method.Name == name).Select(method => families.Of(method.Key)!));
        // Marks that somebody looks for are calls too.
        var sought = parts.Users.SelectMany(static user => user.Mentions).Select(static mention => mention.Type).ToHashSet();
        // A mark is sought if its type, or one that it derives from, appears in code as a generic
        // argument or in "typeof".
        bool IsSought(CompiledMethod method) =>
            method.Marks.Any(mark => parts.Code.Find(mark.Type) is { } type && parts.Code.Line(type).Any(t => sought.Contains(t.Name)));

        return
            from type in parts.Code.Types
            where type.Source != "" && type.Base != "System.MulticastDelegate" && !parts.Idle.Contains(type)
            from method in type.Methods
            where IsOperation(method) && families.Of(method.Key) == method && !called.Contains(method) && !IsSought(method)
            select new LooseEnd(method, $"{(shown.Contains(method) ? "only the gallery" : "nothing")} calls {type.Short}.{method.Name}{method.Taking}");
    }

    /// <summary>A motion calls the components beside its animator by name.</summary>
    private static IEnumerable<(CompiledType Owner, string Method)> CalledByClips(GameParts parts) => (
        from animator in parts.Components.Select(static c => c.Component).OfType<Animator>()
        where animator.Graph is not null
        from call in StoredValues.Of<MotionClip>(animator.Graph!).SelectMany(StoredValues.Of<ClipCall>)
            .Concat(StoredValues.Of<AnimationClip>(animator.Graph!).SelectMany(static clip => clip.Calls))
        from component in animator.GetAll<Component>()
        let type = parts.Code.Find(component.GetType())
        where type is not null
        select (type, call.Method)).Distinct();

    /// <summary>
    /// Property accessors, operators and constructors have SpecialName and drop out; lambdas and
    /// local functions have "&lt;" in their names.
    /// </summary>
    private static bool IsOperation(CompiledMethod method) =>
        (method.Attributes & MethodAttributes.MemberAccessMask) == MethodAttributes.Public &&
        (method.Attributes & MethodAttributes.SpecialName) == 0 &&
        !method.Name.Contains('<') &&
        !method.Marks.Any(static mark => mark.Type.EndsWith("CompilerGeneratedAttribute", StringComparison.Ordinal));

    /// <summary>Which operations stand for each other. Each family is known by the one that promised first.</summary>
    private sealed class Families
    {
        private readonly Dictionary<string, CompiledMethod> methods = [];
        /// <summary>
        /// Leads from a method to the one it was joined to; a method without an entry is the root
        /// of its family.
        /// </summary>
        private readonly Dictionary<CompiledMethod, CompiledMethod> first = [];
        private readonly HashSet<CompiledMethod> outside = [];

        public Families(CompiledCode code)
        {
            foreach (var type in code.Types)
                foreach (var method in type.Methods) methods[method.Key] = method;
            foreach (var type in code.Types)
            {
                var line = code.Line(type).ToArray();
                // Virtual without NewSlot means an override. If no base in these programs has its
                // like, as with ToString, the platform may call it, so it goes to the outside set.
                foreach (var method in type.Methods.Where(static m => (m.Attributes & (MethodAttributes.Virtual | MethodAttributes.NewSlot)) == MethodAttributes.Virtual))
                {
                    if (line.Skip(1).SelectMany(static t => t.Methods).FirstOrDefault(other => Alike(other, method)) is { } promised) Join(promised, method);
                    else outside.Add(method);
                }
                // Interfaces of base types count too, and the search runs from the type towards
                // its bases, so a method inherited from a base can keep a promise that only the
                // derived type makes.
                foreach (string name in line.SelectMany(static t => t.Interfaces).SelectMany(name => WithBases(code, name)).Distinct())
                {
                    // The members of an unknown interface can't be matched, so all virtual methods
                    // that this type declares are taken as called from outside.
                    if (code.Find(name) is not { } promise)
                        outside.UnionWith(type.Methods.Where(static m => (m.Attributes & MethodAttributes.Virtual) != 0));
                    else foreach (var method in promise.Methods)
                        if (line.SelectMany(static t => t.Methods).FirstOrDefault(own => Keeps(own, method)) is { } own) Join(method, own);
                }
            }
        }

        public HashSet<CompiledMethod> CalledFromOutside => [.. outside.Select(Root)];

        /// <summary>
        /// Calls within a family don't count: an override that calls its base, or a method that
        /// calls itself, would otherwise keep an unused family alive. Calls to methods outside
        /// these programs have no family and drop out.
        /// </summary>
        public IEnumerable<CompiledMethod> CalledBy(IEnumerable<CompiledMethod> users) =>
            from user in users
            from call in user.Calls
            let family = Of(call)
            where family is not null && family != Of(user.Key)
            select family;

        public CompiledMethod? Of(string key) => methods.TryGetValue(key, out var method) ? Root(method) : null;

        private static IEnumerable<string> WithBases(CompiledCode code, string name) =>
            (code.Find(name)?.Interfaces ?? []).SelectMany(inner => WithBases(code, inner)).Prepend(name);

        // Names and numbers only: generic types write their own parameters otherwise than those who derive from them.
        private static bool Alike(CompiledMethod a, CompiledMethod b) => a.Name == b.Name && a.Parameters == b.Parameters;

        /// <summary>
        /// An explicit implementation carries the interface in its name: "Ns.IDoor.Open" keeps
        /// "Open".
        /// </summary>
        private static bool Keeps(CompiledMethod own, CompiledMethod promise) =>
            own != promise && own.Parameters == promise.Parameters &&
            (own.Name == promise.Name || own.Name.EndsWith("." + promise.Name, StringComparison.Ordinal));

        private CompiledMethod Root(CompiledMethod method)
        {
            while (first.TryGetValue(method, out var next)) method = next;
            return method;
        }

        private void Join(CompiledMethod promise, CompiledMethod kept)
        {
            // Roots are linked, not the methods themselves, so earlier joins hold. If D overrides
            // B and then keeps I, D leads to B and B to I, and all three have the root I. Linking
            // a root to itself would make Root loop forever, hence the comparison.
            if (Root(promise) is var a && Root(kept) is var b && a != b) first[b] = a;
        }
    }
}
