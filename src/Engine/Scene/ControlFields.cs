using System.Reflection;

namespace Engine;

/// <summary>
/// An object that holds some of the controls of a scene for its controller, and may answer to what they send.
/// What a panel keeps in a field answers together with it.
/// </summary>
public interface IHolder
{
    /// <summary>Stands before the names of its handlers, for what a scene has several of.</summary>
    string Names => "";
}

/// <summary>The controls that a controller and its holders keep in fields.</summary>
public static class ControlFields
{
    public static IEnumerable<(FieldInfo Field, Node Control)> Of(object holder) => Holders(holder).SelectMany(Own);

    /// <summary>With all that it is made of.</summary>
    public static IEnumerable<object> Holders(object holder) => Parts(holder).SelectMany(Holders).Append(holder);

    /// <summary>Without its parts.</summary>
    public static IEnumerable<(FieldInfo Field, Node Control)> Own(object holder) =>
        from field in Fields(holder.GetType())
        from control in field.GetValue(holder) switch
        {
            Node control => [control],
            IEnumerable<Node> several => several,
            _ => [],
        }
        select (field, control);

    /// <summary>The holders that it keeps in fields.</summary>
    public static IEnumerable<IHolder> Parts(object holder) => Fields(holder.GetType()).SelectMany(field => field.GetValue(holder) switch
    {
        IHolder part => [part],
        IEnumerable<IHolder> parts => parts,
        _ => [],
    });

    // A class does not list the private fields of those it is built on.
    static IEnumerable<FieldInfo> Fields(Type? type) => type is null ? [] : Fields(type.BaseType)
        .Concat(type.GetFields(BindingFlags.Instance | BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic));
}
