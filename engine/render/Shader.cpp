/*
 * Builds a program from two sources and sets its uniforms by name. Use must come before Set,
 * because the values go to the program in use. Mistakes in compiling are logged, and building goes
 * on.
 */
#include "engine/render/Shader.h"

#include <epoxy/gl.h>

#include "engine/core/Log.h"

namespace engine {
namespace {

void Add(GLuint program, GLenum kind, const char* source) {
    const GLuint shader = glCreateShader(kind);
    // The version has to be the first thing in a shader, so it goes ahead of the source.
    const char* parts[] = {"#version 330 core\n", source};
    glShaderSource(shader, 2, parts, nullptr);
    glCompileShader(shader);
    GLint good = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
    if (!good) {
        char text[1024] = "";
        glGetShaderInfoLog(shader, sizeof text, nullptr, text);
        LogError(std::string("a shader can't be compiled: ") + text);
    }
    glAttachShader(program, shader);
    // Only marks it: the card keeps the shader while the program has it attached.
    glDeleteShader(shader);
}

}  // namespace

Shader::Shader(const char* vertexSource, const char* fragmentSource) : program(glCreateProgram()) {
    Add(program, GL_VERTEX_SHADER, vertexSource);
    Add(program, GL_FRAGMENT_SHADER, fragmentSource);
    glLinkProgram(program);
}

void Shader::Use() const { glUseProgram(program); }

int Shader::Place(const char* name) {
    const auto known = places.find(std::string_view(name));
    // Asks the card once for a name. An unknown one is remembered as -1, which the glUniform calls
    // ignore.
    return known != places.end() ? known->second : places[name] = glGetUniformLocation(program, name);
}

void Shader::Set(const char* name, int value) { glUniform1i(Place(name), value); }
void Shader::Set(const char* name, float value) { glUniform1f(Place(name), value); }
void Shader::Set(const char* name, const Vector2& value) { glUniform2fv(Place(name), 1, &value.x); }
void Shader::Set(const char* name, const Vector3& value) { glUniform3fv(Place(name), 1, &value.x); }
void Shader::Set(const char* name, const Color& value) { glUniform4fv(Place(name), 1, &value.r); }
void Shader::Set(const char* name, const Matrix4& value) { glUniformMatrix4fv(Place(name), 1, GL_FALSE, &value[0].x); }

}  // namespace engine
