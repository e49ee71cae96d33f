/*
 * Lets lists be added to a JSON object directly: each public overload passes its list to one
 * private Add, which builds the array and stores it under the name.
 */
using Vrn.DOM.Generic;

namespace Vrn.Network.Parser;

/// <summary>A JSON object that takes lists as members.</summary>
public class ApiObject : DOM.Generic.Object
{
    public void Add(string name, List<bool> list) => Add(name, list, static v => v);
    public void Add(string name, List<string> list) => Add(name, list, static v => v);
    public void Add(string name, List<int> list) => Add(name, list, static v => v);
    public void Add(string name, List<uint> list) => Add(name, list, static v => v);
    public void Add(string name, List<long> list) => Add(name, list, static v => v);
    public void Add(string name, List<ulong> list) => Add(name, list, static v => v);
    public void Add(string name, List<float> list) => Add(name, list, static v => v);
    public void Add(string name, List<double> list) => Add(name, list, static v => v);
    public void Add<T>(string name, List<T> list) where T : DOM.Generic.Object => Add(name, list, static v => v);

    /// <summary>
    /// The overloads supply convert because the implicit conversion to Value is chosen at compile
    /// time and is unknown for an open T. An empty list gives an empty array; a null one throws.
    /// </summary>
    private void Add<T>(string name, List<T> list, Func<T, Value> convert)
    {
        var array = new DOM.Generic.Array();
        foreach (var item in list) array.Add(convert(item));
        base.Add(name, array);
    }
}
