using System.Reflection;

namespace Engine;

/// <summary>On a field whose controls the rules use already while their panel is still to be built.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotBuiltYetAttribute : Attribute;

/// <summary>An object that holds some of the controls of a scene for its controller.</summary>
public interface IHolder;

/// <summary>The controls that a controller and its holders keep in fields.</summary>
public static class ControlFields
{
    public static IEnumerable<(FieldInfo Field, Node Control)> Of(object holder) =>
        from field in Fields(holder.GetType())
        from place in field.GetValue(holder) switch
        {
            Node control => [(field, control)],
            IEnumerable<Node> several => several.Select(control => (field, control)),
            IHolder other => Of(other),
            IEnumerable<IHolder> others => others.SelectMany(Of),
            _ => [],
        }
        select place;

    // A class does not list the private fields of those it is built on.
    static IEnumerable<FieldInfo> Fields(Type? type) => type is null ? [] : Fields(type.BaseType)
        .Concat(type.GetFields(BindingFlags.Instance | BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic));
}
